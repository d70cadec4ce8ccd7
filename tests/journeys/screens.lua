-- What players see in and after a level, on a phone, a tall phone and a tablet: every text has its room.
local levelSixty = "VGVzc2FDb3ZlMSM2MA=="

for _, screen in ipairs{{"en", "1080x1920"}, {"de", "1080x2520"}, {"ru", "1440x1920"}} do
    local language, size = screen[1], screen[2]
    local function look(name)
        local file = name .. "-" .. language .. "-" .. size .. ".png"
        picture(file)
        check(#cramped() == 0, file .. ": " .. table.concat(cramped(), " | "))
    end
    start{language = language, size = size, saved = {
        _ApplicationOpensCount = 3,
        _ApplicationVersion = 52500000,
        _LocaleName = language,
        ["_l_TotalLevelId_" .. language] = levelSixty,
    }}
    run(3)
    look "menu"
    play()
    look "level"
    swipe(words()[1])
    run(0.6)
    look "word"
    solve()
    runUntil(function() return visible "ContinueButton" end, 6)
    run(2)
    look "complete"
    tap "FactCard"
    run(1)
    look "fact"
    tap "Facts.Like"
    run(1)
    check(visible "Facts.Rated" and not visible "Facts.Like")
    back()
    run(1)
    tap "ContinueButton"
    runUntil(function() return level() == 62 and #words() > 0 end, 3)
end
