-- Events at awkward moments: before they are loaded, in other kinds of levels, and while the game is paused.
require "way/events"
require "way/daily"
require "way/ads"

-- Without a network, the events are ready only after a quick player has begun a level. Marks and points wait for them.
local function enterLevelOffline()
    online(false)
    restart()
    runUntil(function() return pcall(tap, "PlayButton") end)
    run(1)
    dismiss()
end
joinTrading()
local slots = markedSlots()
enterLevelOffline()
check(markedSlots() == slots and #nodes "Keepsake" == #marks())
joinMarathon()
enterLevelOffline()
finishLevel()
local score = saved "_MarathonCurrentScore"
check(score > 0 and saved "_MarathonIsActive" == 1)
-- The marathon ends on the final screen, which shows the result. Nothing counts in the next level: a step that is
-- reached but never paid would keep the regatta away.
tapSoon "ContinueButton"
run(2)
solve()
run(2.5)
clock "2026-03-05T23:00:00"
await(Steps)
score = saved "_MarathonCurrentScore"
dismiss()
tapSoon "ContinueButton"
run(2)
finishLevel()
check(saved "_MarathonCurrentScore" == score)

-- Two weeks later the record is still there. A player who joined the last marathon and now says "Not now" sees no
-- steps.
returnAt "2026-03-16T10:00:00"
dismiss()
play()
tapSoon "SkipButton"
run(2)
check(not visible(Steps))
dismiss()
returnAt "2026-03-16T11:00:00"
dismiss()
tapSoon "MarathonButton"
tapSoon "StartButton"
await(Steps)
same(text "Record", tostring(score))

-- After joining in the cove, the steps appear with the next main level, once. They do not appear in a daily level.
dismiss()
save("_MarathonIsAcceptedInStartScreen", 1)
returnAt "2026-03-16T12:00:00"
toCalendar()
tapSoon "DayFree"
run(3)
check(mode() == "daily" and not visible(Steps))
dismiss()
tapSoon "BackButton"
run(2)
dismiss()
tab "Main"
play()
await(Steps)
tapSoon(Steps .. "/CloseButton")
run(2)
check(not visible(Steps))

-- The ladder scrolls along to its later steps.
joinMarathon{language = "de", size = "1080x2520"}
marathonPoints(600)
tapSoon "MarathonButton"
run(15)
same(table.concat(nodes "Step", " "):match "%d+$", "1")
check(#faults() == 0)
if long() then picture "ladder.png" end
dismiss()

-- An event that was saved before it was marked as announced starts once, and ends on time.
joinRegatta()
local model = saved "_EventMachineModel"
save("_EventMachineModel", (model:gsub('"Restored"', '"Started"')))
reopen()
buoys(5)
finishLevel()
tapSoon "ContinueButton"
run(2)
dismiss()
check(regatta().score >= 5 and events()[1] == "FakeContest:Restored")

-- The race ends while the game is paused.
tapSoon "ContestButton"
await "FakeContestDialogController"
pause()
clock "2026-03-08T18:00:00"
resume()
run(2)
check(events()[1] == "FakeContest:PostTime" and visible "FakeContestDialogController/Place" and regatta().rival > 30)
dismiss()

-- The marathon began while the clock was days ahead. Setting the clock right changes neither the points nor the time
-- left.
joinMarathon()
marathonPoints(300)
frame()
comeAgain "2026-02-27T10:00:00"
dismiss()
local function checkMarathon()
    check(saved "_MarathonCurrentScore" == 300 and text "MarathonButton/Chip":find "^3d 11h", text "MarathonButton/Chip")
end
checkMarathon()

-- Neither does a phone that starts a month behind or a day ahead, and learns the right date during the game or after
-- it.
for _, days in ipairs{-30, 1} do
    for _, learn in ipairs{frame, comeAgain} do
        deviceClock(days * 86400)
        comeAgain()
        deviceClock(0)
        learn()
        run(1)
        dismiss()
        checkMarathon()
    end
end

-- The rivals also finish their race on time when the player flies west or sets the clock ahead.
local rivals = {}
for i, change in ipairs{function() end, function() zone "America/Los_Angeles" end, function() deviceClock(259200) end} do
    zone "Asia/Tokyo"
    joinRegatta()
    pause()
    clock "2026-03-09T09:00:00"
    change()
    resume()
    run(1)
    rivals[i] = regatta().rival
    check(math.abs(rivals[i] - rivals[1]) < 9, table.concat(rivals, ", "))
end
deviceClock(0)

-- A flight to the east with the game in the background takes no time from an event.
zone "America/Los_Angeles"
joinTrading()
back()
awaitMenu()
dismiss()
pause()
clock "2026-03-03T10:00:00"
zone "Asia/Tokyo"
resume()
run(1)
check(text "TradeButton/Unlocked/Chip":find "^1d 12h", text "TradeButton/Unlocked/Chip")

-- A child sets the clock ahead to look for the gifts of the next days, then back again. No event of this week is
-- missed.
comeBack(40)
for _, days in ipairs{0, 4, 7, 8, 0} do
    deviceClock(days * 86400)
    reopen()
end
comeAgain "2026-03-07T10:00:00"
enterLevel()
check(events()[1] == "FakeContest:Restored")

-- Nor is one missed if the clock was days ahead during the marathon, and right again at the next start.
comeBack(40, {saved = {_InstallDate = 20514 * 24 + 9}})
enterLevel()
pause()
deviceClock(3 * 86400)
resume()
run(1)
deviceClock(0)
comeAgain "2026-03-07T10:00:00"
enterLevel()
finishLevel()
tapSoon "ContinueButton"
run(2)
check(events()[1] == "FakeContest:Restored", events()[1])

-- A player who comes every second day can still trade on Friday.
joinTrading()
giveKeepsakes(30)
returnAt "2026-03-06T20:00:00"
dismiss()
tapSoon "TradeButton"
local coinsBefore = coins()
trade()
check(coins() > coinsBefore)

-- The result appears only after the points are counted, even if the player taps at once. If the game is killed before
-- that, the result follows the next level.
for _, isKilled in ipairs{false, true} do
    joinMarathon()
    pause()
    clock "2026-03-05T23:00:00"
    resume()
    solve()
    runUntil(function() return visible "ContinueButton" end)
    tap "ContinueButton"
    if isKilled then
        reopen()
        solve()
    end
    runUntil(function() return visible(Steps) end)
    local counted = text "FinalScreen/Rating"
    run(3)
    same(text "FinalScreen/Rating", counted)
end

-- An offer that follows an interstitial has to be closed first. Then the market opens with the trades that are still
-- due.
joinTrading{ads = {fill = {interstitial = 1}}, saved = {_InstallDate = 20507 * 24 + 9}}
remote("advertising_config", {version = "9.0.0", config = openGates()})
waitFor "interstitial"
giveKeepsakes(9)
pause()
clock "2026-03-05T23:00:00"
resume()
solve()
runUntil(function() return visible "Promotion/CloseButton" end)
run(2)
check(not visible(Market), "the market covers the offer")
tap "Promotion/CloseButton"
await(Market)
check(visible "AcceptButton")

-- The chest of the levels waits in the same way.
comeBack(34, {date = "2026-03-04T10:00:00", ads = {fill = {interstitial = 1}}})
remote("advertising_config", {version = "9.0.0", config = openGates()})
enterLevel()
waitFor "interstitial"
solve()
runUntil(function() return visible "Promotion/CloseButton" end)
run(3)
check(not visible "RewardScreen", "the chest covers the offer")
tap "Promotion/CloseButton"
runUntil(function() return visible "RewardScreen" end)
