-- Cove, levels and final screens when all features meet: a team, six tabs, an event, the Star Day, a sale and a banner.
-- No button overlaps another one, the board or the wheel.
require "way/events"
require "way/teams"
require "way/daily"
require "way/dive"

local sizes = {"1080x1920", "1080x2520", "1536x2048", "1920x1080"}
local weeks = {
    {name = "trading", button = "TradeButton", date = "2026-03-02T10:00:00", language = "ru"},
    {name = "marathon", button = "MarathonButton", date = "2026-03-02T10:00:00", language = "de", install = 20514 * 24 + 9},
    {name = "regatta", button = "ContestButton", date = "2026-03-06T10:00:00", language = "fr"},
}
-- For each language, the main level with the most letters in twelve words, and a crossword of eight rows and columns.
local largest = {en = {998, 87}, de = {862, 55}, ru = {759, 78}, es = {832, 38}, fr = {999, 45}, it = {749, 24},
    pt = {661, 44}, uk = {999, 157}}
local complaints, place = {}, ""

local function lookAround(name)
    for _, list in ipairs{overlaps{"Slot", "Wheel"}, faults()} do
        for _, fault in ipairs(list) do
            -- The whole counter is a button that does the same as its plus.
            if not fault:find "plus%-button lies on CoinCounter" then
                complaints[#complaints + 1] = name .. place .. ": " .. fault
            end
        end
    end
    if long() and place:find "trading%-ru" then picture(name .. place .. ".png") end
end

local function joinAll()
    for _ = 1, 2 do
        run(2)
        dismiss{"MarathonStartDialogController/StartButton", "CustomEventStartDialogController/StartButton"}
    end
end

local function tapOn(name)
    tapSoon(name)
    joinAll()
end

local function arrive(week, language, size)
    comeBack(largest[language][1] - 1, {language = language, size = size, date = week.date, server = true,
        ads = {fill = {banner = 1}},
        saved = {_InstallDate = week.install, _CoinsAmount = protected(98765), _ProgressRatingScore = 98765,
            _IsTeamsTutorialDialogShown = 1, _TournamentIsTutorialShown = 1, _Profile_UserProfile = '{"Name":"Annie"}'}})
    local mechanics = {DailyBonus = false}
    for _, name in ipairs{"CustomEvent", "Crossword", "Leaderboard", "Teams", "Roulette", "CalendarOld", "CalendarNew",
        "RewardRoad", "RewardedHintTutorial", "RvCellHint", "KnowledgeEvent", "ActivitiesBlock", "ShopGift", "Tournament"} do
        mechanics[name] = true
    end
    publish("soft_launch_config", {mechanics = mechanics})
    comeAgain()
    signIn "Annie"
    tapOn "NavBar/Main"
    go "TeamsButton"
    found "Lighthouse Keepers"
    leaveScreen()
    publishPromotions()
    promote "discount"
    starDay()
    joinAll()
    publish("promotion_placements_config", "{}")
end

local function findWords()
    swipe(words()[1])
    joinAll()
    if extra() then swipe(extra()) end
    joinAll()
end

local function finish(name, button)
    solve()
    joinAll()
    runUntil(function() return visible(button) end, 30)
    joinAll()
    lookAround(name)
    tapOn(button)
end

local function visit(week, language, size)
    place = "-" .. week.name .. "-" .. language .. "-" .. size
    arrive(week, language, size)
    play()
    joinAll()
    check(#words() >= 12, place)
    findWords()
    check(visible "Slot" and visible "Bottle" and visible "StarDayGlitter", place)
    lookAround "level"
    finish("final", "ContinueButton")
    tapOn "BackButton"
    tapOn "NavBar/Main"
    check(visible(week.button) and team() and visible "TournamentBadge" and visible "NavBar/Leaderboard", place)
    lookAround "cove"
    -- The other tabs and their levels show no events, so they are checked only once.
    if week ~= weeks[1] then return end

    tapOn "NavBar/Aquariums"
    lookAround "aquarium"
    toCalendar()
    joinAll()
    lookAround "calendar"
    startDay()
    findWords()
    lookAround "daily"
    finish("daily-final", "DailyFinalScreen/ContinueButton")
    lookAround "calendar-done"

    diveTo(largest[language][2])
    tapOn "NavBar/Dive"
    awaitMark()
    startDiveLevel()
    findWords()
    lookAround "dive"
    finish("dive-final", "DiveFinalScreen/ContinueButton")
end

for _, week in ipairs(weeks) do
    for _, language in ipairs(long() and {"en", "de", "ru", "es", "fr", "it", "pt", "uk"} or {week.language}) do
        for _, size in ipairs(sizes) do visit(week, language, size) end
    end
end
check(#complaints == 0, table.concat(complaints, "\n"))
