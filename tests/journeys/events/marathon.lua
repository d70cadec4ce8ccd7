-- The marathon from its invitation to its record.
require "way/letters"

local Invitation, Steps = "MarathonStartDialogController", "MarathonEventDialogController"

local function closeSteps()
    runUntil(function() return visible(Steps) end)
    run(5)
    tapSoon(Steps .. "/CloseButton")
    run(1)
end

-- For a player who installed the game on this Monday, the first week has the marathon.
local Installed = {_InstallDate = 20514 * 24 + 9}
comeBack(20, {saved = Installed})
dismiss()
tapSoon "PlayButton"
runUntil(function() return visible(Invitation) end)
run(1)
check(events()[1] == "KnowledgeEvent:Restored")
picture "marathon-invitation.png"
tapSoon(Invitation .. "/StartButton")
closeSteps()
dismiss()

-- Two steps are paid when the dialog opens once, and never again.
marathonPoints(75)
run(2)
picture "marathon-level.png"
local before = coins()
tapSoon "MarathonButton"
run(6)
picture "marathon-steps.png"
check(#faults() == 0)
closeSteps()
check(coins() == before + 20)
tapSoon "MarathonButton"
closeSteps()
check(coins() == before + 20)

-- Words bring points. The record stays after the marathon.
finishLevel()
local score = tonumber(saved "_MarathonCurrentScore")
check(score > 75)
returnAt "2026-03-05T23:00:00"
check(events()[1] == "KnowledgeEvent:PostTime")
returnAt "2026-03-10T12:00:00"
check(#events() == 0 and tonumber(saved "_MarathonHighTotal") == score)

-- If the game is closed before the player has answered, the invitation does not come again, but the player can join in
-- the cove.
comeBack(20, {saved = Installed})
dismiss()
tapSoon "PlayButton"
runUntil(function() return visible(Invitation) end)
returnAt "2026-03-02T12:00:00"
dismiss()
tapSoon "PlayButton"
run(4)
check(not visible(Invitation))
returnAt "2026-03-02T13:00:00"
dismiss()
tapSoon "MarathonButton"
run(1)
check(visible(Invitation))

-- A few levels too early, there is only a locked button with a preview.
comeBack(13, {saved = Installed, language = "de"})
run(2)
dismiss()
check(visible "MarathonButton/Locked")
tapSoon "MarathonButton"
run(0.8)
picture "marathon-teaser.png"
check(#faults() == 0 and #events() == 0)

-- The player declines in the level and joins from the menu. The time runs out in the middle of a level, so the final
-- screen shows the result.
comeBack(20, {language = "ru", size = "1536x2048",
    saved = {_InstallDate = Installed._InstallDate, _l_TotalLevelId_en = protected(33)}})
enterLevel()
check(tonumber(saved "_MarathonIsSuspended") == 1 and not visible "MarathonButton")
returnAt "2026-03-02T12:00:00"
dismiss()
tapSoon "MarathonButton"
run(1)
check(#faults() == 0)
tapSoon(Invitation .. "/StartButton")
closeSteps()
dismiss()
check(screen() ~= "menu" and visible "MarathonButton")
clock "2026-03-05T23:00:00"
run(1)
solve()
runUntil(function()
    if not visible(Steps) and (#dialogs() > 0 or visible "RewardScreen") then dismiss() end
    return visible(Steps)
end, 40)
run(4)
picture "marathon-result.png"
check(#faults() == 0 and tonumber(saved "_MarathonHighScore") > 0)
closeSteps()

-- For a player who comes every second day, the steps are paid on Friday and the next final screen shows the result,
-- even if the player has already seen it in the cove. Then the regatta begins. Without having joined, it begins at
-- once.
for _, visitor in ipairs{"plays on", "looks", "has not joined"} do
    local hasJoined = visitor ~= "has not joined"
    comeBack(33, {saved = Installed})
    dismiss()
    tapSoon "PlayButton"
    if hasJoined then
        tapSoon(Invitation .. "/StartButton")
        closeSteps()
        marathonPoints(75)
    end
    dismiss()
    returnAt "2026-03-06T20:00:00"
    if visitor == "looks" then
        dismiss()
        tapSoon "MarathonButton"
        closeSteps()
    end
    enterLevel()
    if hasJoined then
        finishLevel()
        check(saved "_MarathonProgressModel":find '"s":2' and reported "event_knowledge_final_screen_open" == 1)
        tapSoon "ContinueButton"
        run(2)
    end
    check(table.concat(events()) == "FakeContest:Restored")
end

-- Once all steps are paid, the marathon ends early. If the game is killed before that, points still count towards the
-- record.
comeBack(20, {saved = Installed})
dismiss()
tapSoon "PlayButton"
tapSoon(Invitation .. "/StartButton")
closeSteps()
dismiss()
marathonPoints(1000)
solve()
runUntil(function() return visible(Steps) end, 40)
reopen()
score = saved "_MarathonCurrentScore"
solve()
run(1)
check(saved "_MarathonCurrentScore" > score, "points are no longer counted")
reopen()
tapSoon "MarathonButton"
runUntil(function() return events()[1] == "KnowledgeEvent:PostTime" end, 20)
closeSteps()

-- Neither an unreadable list of events nor an old event of an unknown kind keeps the marathon away.
local Bingo = [[{"active_events":[{"EventMechanicType":"Bingo","EventMachineMechanicType":"Bingo","EventType":"Cyclical",
    "EventState":"Restored","MechanicType":"Event","PostTimeDuration":"01:00:00",
    "MainDuration":{"Start":"2026-02-27T00:00:00","End":"2026-03-01T00:00:00"}}]}]]
for _, model in ipairs{Bingo, "{garbage"} do
    comeBack(20, {saved = {_InstallDate = Installed._InstallDate, _EventMachineModel = model}})
    enterLevel()
    check(table.concat(events(), " ") == "KnowledgeEvent:Restored")
end
check(#exceptions() == 1)
