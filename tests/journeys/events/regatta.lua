-- The regatta from its first buoy to its prizes.
require "way/letters"

local Race, Sunday = "FakeContestDialogController", "2026-03-08T16:30:00"

local function collectChests()
    local count = 0
    while pcall(runUntil, function() return visible "RewardScreen/CollectButton" end, 5) do
        tapSoon "RewardScreen/CollectButton"
        runUntil(function() return not visible "RewardScreen" end)
        count = count + 1
    end
    return count
end

-- The cove opens the race by itself, after the gift of the day.
local function awaitRace()
    runUntil(function()
        pcall(tap, "CalendarNewDialogController/CollectButton")
        return visible(Race)
    end, 20)
end

local function closeRace()
    tapSoon(Race .. "/CloseButton")
    run(1)
    check(#dialogs() == 0)
end

-- Each level has three buoys. They stay after a restart, even without a network.
joinRegatta()
check(table.concat(marks(), " ") == "FakeContest FakeContest FakeContest")
local slots = markedSlots()
online(false)
restart()
runUntil(function() return pcall(tap, "PlayButton") end)
run(1)
dismiss()
check(markedSlots() == slots and #nodes "Buoy" == 3)
swipe(markPlaces()[1].word)
run(3)
check(regatta().score >= 1 and text "GamePanel/ContestButton/Chip" == tostring(regatta().score))
finishLevel()
check(regatta().score == 3)

-- The final screen hands out the first chest and then continues by itself.
buoys(18)
run(4)
dismiss()
tapSoon "ContinueButton"
run(2)
dismiss()
solve()
runUntil(function()
    pcall(tap, "RewardScreen/CollectButton")
    return visible(Race)
end, 40)
check(collectChests() == 1 and not visible(Race) and visible "ContinueButton")

-- The race ends overnight. The cove opens the dialog with the second chest and the winner's prize.
buoys(200)
returnAt(Sunday)
awaitRace()
local coinsBefore, hintsBefore = coins(), items "Hint1"
check(collectChests() == 2 and text(Race .. "/Place"):find "1")
local won = coins() - coinsBefore
check(won == 120 and items "Hint1" == hintsBefore + 1 and regatta().tier == 1, "won " .. won)
closeRace()
dismiss()
tapSoon "ContestButton"
check(collectChests() == 0)
closeRace()
returnAt "2026-03-16T10:00:00"
check(regatta().place == -1 and regatta().tier == 1 and not visible "ContestButton")

-- The rivals catch up after a pause. The race ends while the dialog is open, and with equal points the player loses.
joinRegatta()
pause()
clock "2026-03-08T15:59:57"
resume()
frame()
check(regatta().rival > 30 and regatta().rival < 170, "the best rival has " .. regatta().rival)
buoys(regatta().rival)
check(regatta().place == 1)
tapSoon "ContestButton"
runUntil(function()
    pcall(tap, "RewardScreen/CollectButton")
    return visible(Race .. "/Place")
end, 20)
collectChests()
check(regatta().place == 2 and regatta().tier == -1 and not saved "_FakeContestMainRewardDelivered")
closeRace()
finishLevel()
check(regatta().score == regatta().rival - 1)

-- The game is killed at the invitation and opened after the end. The player has never seen the explanation, but can
-- close the dialog.
comeBack(33, {date = "2026-03-06T10:00:00"})
dismiss()
play()
runUntil(function() return visible "StartButton" end)
returnAt(Sunday)
awaitRace()
closeRace()

-- The player has won nothing, and stays in the level or on the final screen. Monday's event still begins with the next
-- level. The rivals do not change after a race whose end was not seen.
for _, isLevelOpen in ipairs{true, false} do
    joinRegatta()
    if not isLevelOpen then finishLevel() end
    pause()
    clock "2026-03-09T10:00:00"
    resume()
    if isLevelOpen then finishLevel() end
    tapSoon "ContinueButton"
    run(2)
    check(table.concat(events()):find "KnowledgeEvent" and regatta().tier == 0)
end

-- Prizes that are due on the final screen come with the next one. After that, nothing keeps the new event away.
joinRegatta()
finishLevel()
buoys(200)
pause()
clock "2026-03-09T10:00:00"
resume()
tapSoon "ContinueButton"
run(2)
solve()
runUntil(function() return visible "RewardScreen/CollectButton" end, 20)
check(collectChests() == 4, "there are not three chests here and one for the levels")
dismiss()
tapSoon "ContinueButton"
run(2)
check(table.concat(events()):find "KnowledgeEvent", table.concat(events()))

-- A player who only plays at weekends gets the prizes on the next one. Whenever the game is killed, each prize is paid
-- once.
joinRegatta()
buoys(200)
coinsBefore, hintsBefore = coins(), items "Hint1"
frame()
kill()
clock "2026-03-14T10:00:00"
restart()
keepMoments(long() and 1 or 90)
awaitMenu()
run(1.5)
dismiss()
local gifts = coins() - coinsBefore
for moment in eachKill() do
    run(1.5)
    dismiss()
    tapSoon "ContestButton"
    dismiss()
    check(math.abs(coins() - coinsBefore - gifts) <= 5 and items "Hint1" == hintsBefore + 1 and regatta().tier == 1,
        "killed at moment " .. moment .. ": " .. coins())
end

-- The regatta goes on with damaged data and useless documents.
for _, key in ipairs{"Member_0", "Member_1", "Member_4", "PlayerId", "PlayerConfig", "PrizeSeed", "PlayerTier"} do
    if long() or key:find "Member_0" or key:find "Player[IC]" then
        joinRegatta()
        save("_FakeContest" .. key, "{?")
        reopen()
        tapSoon "ContestButton"
        run(1)
        check(#nodes "Member" == 5)
        closeRace()
        swipe(markPlaces()[1].word)
        run(1)
        check(regatta().score >= 1 and #exceptions() <= 1, key)
    end
end
comeBack(33, {date = "2026-03-06T10:00:00"})
remote("fake_contest_config", '{"version":"9.0.0","config":{"event_buoy_count":3}}')
run(1)
check(#exceptions() == 1)
enterLevel()
check(regatta().place ~= -1, "the faulty document has replaced the last good one")

-- Killed at any frame of a word with a buoy, the player has the buoy or finds it on the board.
joinRegatta()
keepMoments(long() and 1 or 20)
swipe(markPlaces()[1].word)
run(1.5)
for moment in eachKill() do
    enterLevel()
    check(regatta().score + #marks() == 3, "killed at moment " .. moment)
end

-- Random input leaves no lock behind.
joinRegatta()
buoys(70)
tapSoon "ContestButton"
fumble(150, 5)
run(3)
dismiss()
