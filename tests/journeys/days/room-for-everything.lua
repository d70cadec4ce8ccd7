-- Cove, level and final screen when all features meet: a server, an event, the Star Day, an offer and a banner.
-- No button lies on another one, on the board or on the wheel.
require "way/events"

local sizes = {"1080x1920", "1080x2520", "1536x2048", "1920x1080"}
local weeks = {
    {name = "trading", button = "TradeButton", date = "2026-03-02T10:00:00", language = "ru"},
    {name = "marathon", button = "MarathonButton", date = "2026-03-02T10:00:00", language = "de", install = 20514 * 24 + 9},
    {name = "regatta", button = "ContestButton", date = "2026-03-06T10:00:00", language = "fr"},
}
local found = {}

local function lookAround(name)
    for _, list in ipairs{overlaps{"Slot", "Wheel"}, faults()} do
        for _, fault in ipairs(list) do
            -- The counter is a button as a whole, and its plus does the same.
            if not fault:find "plus%-button lies on CoinCounter" then found[#found + 1] = name .. ": " .. fault end
        end
    end
    if long() and name:find "trading%-ru" then picture(name .. ".png") end
end

local function joinAll()
    for _ = 1, 2 do
        run(2)
        dismiss{"MarathonStartDialogController/StartButton", "CustomEventStartDialogController/StartButton"}
    end
end

local function visit(week, language, size)
    local suffix = "-" .. week.name .. "-" .. language .. "-" .. size
    comeBack(1233, {language = language, size = size, date = week.date, server = true, ads = {fill = {banner = 1}},
        saved = {_InstallDate = week.install, _CoinsAmount = protected(98765), _ProgressRatingScore = 98765}})
    starDay()
    joinAll()
    tapSoon "NavBar/Main"
    play()
    joinAll()
    swipe(words()[1])
    joinAll()
    if extra() then swipe(extra()) end
    joinAll()
    check(visible "Slot" and visible "Bottle" and visible "StarDayGlitter", suffix)
    lookAround("level" .. suffix)
    solve()
    joinAll()
    runUntil(function() return visible "ContinueButton" end, 30)
    joinAll()
    lookAround("final" .. suffix)
    tapSoon "ContinueButton"
    joinAll()
    tapSoon "BackButton"
    joinAll()
    tapSoon "NavBar/Main"
    joinAll()
    check(visible(week.button) and visible "TeamsButton" and visible "TournamentBadge", suffix)
    lookAround("cove" .. suffix)
end

for _, week in ipairs(weeks) do
    for _, language in ipairs(long() and {"en", "de", "ru", "es", "fr", "it", "pt", "uk"} or {week.language}) do
        for _, size in ipairs(sizes) do visit(week, language, size) end
    end
end
check(#found == 0, table.concat(found, "\n"))
