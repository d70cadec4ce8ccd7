-- The marathon from its invitation to its record.
require "way/letters"

local Invitation, Steps = "MarathonStartDialogController", "MarathonEventDialogController"

local function closeSteps()
    runUntil(function() return visible(Steps) end)
    run(5)
    tapSoon(Steps .. "/CloseButton")
    run(1)
end

-- Installed on this Monday: the first week is the marathon's.
comeBack(20, {date = "2026-03-02T10:00:00", saved = {_InstallDate = 20514 * 24 + 9}})
dismiss()
tapSoon "PlayButton"
runUntil(function() return visible(Invitation) end)
run(1)
check(events()[1] == "KnowledgeEvent:Restored")
picture "marathon-invitation.png"
tapSoon(Invitation .. "/StartButton")
closeSteps()
dismiss()

-- Two steps are paid in one opening, and only once.
marathonPoints(75)
run(2)
picture "marathon-level.png"
local before = coins()
tapSoon "MarathonButton"
run(6)
picture "marathon-steps.png"
check(#faults() == 0)
closeSteps()
check(coins() == before + 10)
tapSoon "MarathonButton"
closeSteps()
check(coins() == before + 10)

-- Words bring points; the record outlives the marathon.
finish()
local score = tonumber(saved "_MarathonCurrentScore")
check(score > 75)
returnAt "2026-03-05T08:00:00"
check(events()[1] == "KnowledgeEvent:PostTime")
returnAt "2026-03-08T08:00:00"
check(#events() == 0 and tonumber(saved "_MarathonHighTotal") == score)
