-- The panel's views of quests and timed events.
require "way/developer"
require "way/quests"

quester{"d01", "d04", "d05"}
openPanel "Quests"
apply "RemoveCheated"
tap "UseCheated/Switch"
check(saved "_IsUseCheatedQuests" == 0, "the switch was stored before it was applied")
choose("Group2", "d03")
apply "SetNextDay"
tap "UseCheated/Switch"
apply "Update"
check(saved "_IsUseCheatedQuests" == 1)
apply "RemoveCheated"
check(saved "_IsUseCheatedQuests" == 0 and (saved "_QuestsOnNextDayByCheating" or "") == "")
for _, value in ipairs(BadInputs) do
    for _, row in ipairs{"Step", "Progress"} do
        fill("d01/" .. row .. "/Field", value)
        apply "DailyQuestsCheatView/SetProgress"
        fill("d01/" .. row .. "/Field", "0")
    end
end
fill("d01/Step/Field", "")
fill("d01/Progress/Field", "3")
apply "DailyQuestsCheatView/SetProgress"
stands("d01", "InProgress", 0, 0)
fill("d01/Step/Field", "0")
fill("d03/Progress/Field", "50")
apply "DailyQuestsCheatView/SetProgress"
stands("d01", "InProgress", 0, 3)
check(quest "d03".state == "GetReward" and text "d03/Step/Field" == "1")
for _, state in ipairs{"GetReward", "InProgress"} do
    tap "d05/Done/Switch"
    apply "DailyQuestsCheatView/SetProgress"
    stands("d05", state)
end
fill("a03/Progress/Field", "1")
apply "CommonQuestsCheatView/SetProgress"
check(quest "a03".progress == 1)
closePanel()

-- An event's view is there only while the event runs.
comeBack(3)
openPanel "Events"
check(not visible "MarathonCheatView" and not visible "RegattaCheatView" and not visible "CustomEventCheatView")
closePanel()

-- Events begin in a level.
local function visitEvent(options)
    comeBack(40, options)
    enterLevel()
    openPanel "Events"
end

visitEvent()
fill("Tier1/Field", "5")
for _, value in ipairs(BadInputs) do
    fill("Tier2/Field", value)
    apply "Change"
end
check(keepsakes() == 0)
fill("Tier2/Field", "2")
apply "Change"
check(keepsakes() == 7)
closePanel()

visitEvent{date = "2026-03-06T10:00:00"}
for _, value in ipairs(BadInputs) do apply("RegattaCheatView/Score", value) end
local score = regatta().score
apply("RegattaCheatView/Score", "9")
check(score <= 0 and regatta().score == score + 9)
closePanel()
dismiss()

comeBack(20, {saved = {_InstallDate = 20514 * 24 + 9}})
dismiss()
play()
tapSoon "MarathonStartDialogController/StartButton"
openPanel "Events"
apply("Points", "7")
for _, value in ipairs(BadInputs) do apply("Points", value) end
check(saved "_MarathonCurrentScore" == 6, "points cannot be taken away")
dismiss()
