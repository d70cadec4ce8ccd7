-- What players see in and after a level: every text fits, in each language and format.
local levelSixty = "VGVzc2FDb3ZlMSM2MA=="

local sizes = {"1080x1920", "1080x2520", "1440x1920"}

for number, language in ipairs{"en", "de", "ru", "fr", "es", "it", "pt", "uk"} do
    local size = sizes[number] or sizes[1]
    local function look(name)
        local place = name .. "-" .. language .. "-" .. size
        -- In the other languages only the texts are checked.
        if number <= #sizes then
            picture(place .. ".png")
        end
        check(#faults() == 0, place .. ": " .. table.concat(faults(), " | "))
    end
    start{language = language, size = size, saved = {
        _ApplicationOpensCount = 3,
        _ApplicationVersion = 52500000,
        _LocaleName = language,
        ["_l_TotalLevelId_" .. language] = levelSixty,
        ["_IsGameElementTutorialShown_SeaHorse_" .. language] = 1,
        ["_IsGameElementTutorialShown_Crab_" .. language] = 1,
        ["_IsGameElementTutorialShown_Jellyfish_" .. language] = 1,
    }}
    run(3)
    dismiss()
    look "menu"
    play()
    look "level"
    swipe(words()[1])
    run(0.6)
    look "word"
    solve()
    runUntil(function() return visible "ContinueButton" end, 6)
    run(2)
    dismiss()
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
