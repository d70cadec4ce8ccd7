-- Newer progress arrives, the language is changed, or a month goes by, whatever is open. Afterwards all tabs show the
-- same as after a fresh start, and nothing that was paid for is lost.
require "way/copy"
require "way/daily"
require "way/dive"
require "way/shop"

local tabs = {"Main", "Tournament", "Ruvuvovod", "Aquariums", "Dive"}

-- The texts in each tab, without countdowns and messages that appear only once.
local function tour()
    local pages = {}
    for _, name in ipairs(tabs) do
        dismiss()
        tab(name)
        run(1.5)
        dismiss()
        pages[name] = table.concat(texts(), " | "):gsub("%d+:%d%d[:%d]*", "soon"):gsub(" | Your prize is waiting", "")
    end
    tab "Main"
    run(1)
    return pages
end

local function checkFresh(case)
    check(not visible "TutorialCursor" or #dialogs() == 0, case)
    local seen = tour()
    comeAgain()
    local fresh = tour()
    for _, name in ipairs(tabs) do
        check(seen[name] == fresh[name], case .. ": " .. seen[name] .. "\nafter a start: " .. fresh[name])
    end
end

-- A month later the calendar has a gift, and all events are different.
local function passMonth()
    pause()
    clock "2026-04-02T10:00:00"
    resume()
    run(3)
end

-- Each place with its name, and how the player gets there from the cove.
local places = {
    {"a level", enterLevel},
    {"the last word", function() enterLevel() solve() run(0.1) end},
    {"a final screen that arrives", function() enterLevel() solve() run(2.5) end},
    {"a final screen", function() enterLevel() finishLevel() end},
    {"the shop over a level", function() enterLevel() tap "CoinCounter" run(1) end},
    {"a daily level", function() toCalendar() startDay() end},
    {"the end of a daily level", function()
        toCalendar()
        startDay()
        catchAll()
        runUntil(function() return visible "DailyFinalScreen/ContinueButton" end, 30)
    end},
    {"a dive", function() toMap() startDiveLevel() end},
    {"the end of a dive", function() toMap() startDiveLevel() solveCrossword() end},
    {"a turning helm", function() open "RouletteDialogController" run(1) tap "SpinButton" run(0.5) end},
}
for _, name in ipairs(tabs) do places[#places + 1] = {name, function() tab(name) run(1.5) end} end

-- These are for developers, end by themselves, or open only for players who do not save in an account.
local isLeftOut = {CheatDialogController = true, CheatConfigsDialogController = true, LoadingScreenController = true,
    LeaderboardFirestoreSyncDialogController = true}
for _, name in ipairs(dialogNames()) do
    if not isLeftOut[name] then places[#places + 1] = {name, function() open(name) run(1) end} end
end

for i, place in ipairs(places) do
    local case, go = table.unpack(place)
    if long() or i % 12 == 4 then
        fallBehind(30, {}, tour)
        dismiss()
        go()
        copyArrives()
        -- A level that has just been solved is celebrated first.
        runUntil(function() return screen() == "menu" end, 10)
        checkFresh("newer progress at " .. case)
    end
    if long() or i % 12 == 10 then
        comeBack(30, {server = true})
        tour()
        go()
        if screen() == "menu" then
            passMonth()
            checkFresh("a month at " .. case)
        end
    end
end

for _, code in ipairs(long() and {"de", "ru", "fr", "es", "it", "pt", "uk"} or {"de"}) do
    comeBack(30, {server = true, saved = {["_l_TotalLevelId_" .. code] = protected(60)}})
    tour()
    tapSoon "SettingsButton"
    run(1)
    tap "Dialog.Settings.Language"
    run(1)
    tap(code)
    run(1)
    check(visible "SettingsDialogController", "the settings have closed")
    checkFresh(code)
end

-- The copy arrives while a tip is shown that it marks as seen, or as not seen. The screen never stays dark, and every
-- tab works.
fallBehind(9, {saved = {_IsGameElementTutorialShown_Crab_en = 0}},
    function(copy) tour() copy.Tutorials.Hint_3Unlocked.en = true end)
dismiss()
play()
runUntil(function() return visible "TutorialCursor" end, 10)
copyArrives()
tour()
checkFresh "a helper's tip"
fallBehind(21, {saved = {_IsGameElementTutorialShown_DepthSecrets_en = 0, _IsGameElementTutorialShown_Tournament_en = 1,
    _TournamentIsTutorialShown = 1}}, function(copy) copy.Tutorials.CrosswordUnlocked.en = false end)
runUntil(function()
    pcall(tap, "CollectButton")
    if #dialogs() > 0 then back() end
    return visible "TutorialCursor"
end, 60)
copyArrives()
tour()
checkFresh "the dive's tip"

-- The player is paying when the copy arrives.
fallBehind(30)
dismiss()
openShop()
tapSoon "coins_2/BuyButton"
runUntil(covered, 1)
cloudUp(true)
run(5)
tap "PurchaseSheet/PayButton"
run(20)
dismiss()
check(levelsPassed() == 60 and #dialogs() == 0 and coins() == 960, "paid for, but the player has " .. coins())

-- The copy arrives while a chest is opened: the player sees it to the end.
fallBehind(34, {}, tour)
enterLevel()
solve()
runUntil(function() return visible "RewardScreen/CollectButton" end, 40)
copyArrives()
tapSoon "RewardScreen/CollectButton"
runUntil(function() return screen() == "menu" end, 10)
run(1)
checkFresh "a chest"
