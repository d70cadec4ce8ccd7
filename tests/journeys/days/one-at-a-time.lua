-- A new player meets one thing at a time, and never waits long for the next.
require "way/sights"

local function lookAtCove()
    tapSoon "BackButton"
    run(1)
    dismiss()
    tapSoon "NavBar/Main"
    play()
    dismiss()
end

local function begin(options)
    start(options)
    ads{fill = {interstitial = 1, banner = 1}}
    sights = {}
    mostHands()
    reach(1)
end

-- A player looks at the cove after each level, or never. On Monday there is the marathon, on Friday the regatta, on
-- Sunday no event.
local players = {{server = true, day = 2, isCurious = true}, {day = 1, isCurious = true}, {day = 1}, {server = true, day = 6}}
for i = 1, long() and #players or 1 do
    local options = players[i]
    begin{date = "2026-03-0" .. options.day .. "T10:00:00", server = options.server}
    local known, lastNews = {}, 2
    for number = 1, long() and 50 or 21 do
        local word = number > 2 and extra()
        if word then
            swipe(word)
            run(1)
            dismiss()
        end
        passCalmly()
        if options.isCurious and number >= 5 then lookAtCove() end
        checkOneAtATime()
        for _, sight in ipairs(sights) do
            if long() then log(describe(sight)) end
            for _, name in ipairs(sight.names) do
                local news = sight.place .. name
                if not known[news] then known[news], lastNews = true, number end
            end
        end
        sights = {}
        check(number > 38 or number - lastNews < (number <= 21 and 5 or 8), "nothing new since level " .. lastNews)
    end
end

-- However late players first go back to the cove, everything that has opened by then is spread over two visits, together
-- with the welcome gift.
for _, levels in ipairs(long() and {5, 10, 15, 20, 25, 30, 40, 60} or {25}) do
    begin{date = "2026-03-01T10:00:00", server = true}
    reach(levels + 1)
    sights = {}
    for _ = 1, 2 do
        lookAtCove()
        passCalmly()
    end
    checkOneAtATime()
    for _, sight in ipairs(long() and sights or {}) do log(describe(sight)) end
    check(saved "_IsWelcomeGiftCollected" == 1, "no welcome gift after level " .. levels)
end
