-- A new player on a Monday, without a network, meets coin stars, the locked marathon and the first invitation.
require "way/events"

start{date = "2026-03-02T10:00:00"}
online(false)
reach(14)
check(marks()[1] == "StarWord" and reported "quest_tutorial_show" == 2 and #events() == 0)

tapSoon "BackButton"
awaitMenu()
dismiss()
same(text "MarathonButton/Locked", "Level 18")
tapSoon "MarathonButton/Locked"
run(1)
same(text "NotificationDialog", "Marathon opens after level 17")
run(4)
play()
reach(17)
check(#events() == 0)
finishLevel()
tapSoon "ContinueButton"
await "MarathonStartDialogController"
same(table.concat(dialogs(), " "), "MarathonStartDialogController")
tap "StartButton"
await(Steps)
dismiss()
finishLevel()
check(saved "_MarathonCurrentScore" > 0 and reported "quest_tutorial_show" == 2)

-- If dated events overlap, the one with the higher priority starts. It also replaces the weekly one.
local function eventJson(priority)
    return '{"type":"Single","mechanic_type":"Event","event_start_first_show_single":["1.3"],' ..
        '"event_start_days_single":3,"event_finish_date":["6.3"],"priority":' .. priority .. "}"
end
comeBack(33)
publish("event_machine_config", '{"weeks_cycle":1,"events":{"KnowledgeEvent":' .. eventJson(3) .. ',"FakeContest":' ..
    eventJson(5) .. ',"CustomEventWinter":{"type":"Cyclical","mechanic_type":"Event","event_time":60,' ..
    '"event_start_day_cyclical":[1],"event_show_week_cyclical":[1],"event_show_month":[3]}}}')
enterLevel()
same(table.concat(events(), " "), "FakeContest:Restored")

-- If two events run side by side, the marathon sends its invitation only if it was announced last. After "Not now" the
-- other one waits for the next level.
local beside = eventJson(0):gsub("}", ',"parallel_events":true}')
local Trading, Marathon = '"CustomEventWinter":' .. beside, '"KnowledgeEvent":' .. beside
for order, expected in pairs{
    [Trading .. "," .. Marathon] = "MarathonStartDialogController", [Marathon .. "," .. Trading] = ""} do
    comeBack(33)
    publish("event_machine_config", '{"weeks_cycle":1,"events":{' .. order .. "}}")
    dismiss()
    play()
    tapSoon "CustomEventStartDialogController/SkipButton"
    run(3)
    same(table.concat(dialogs(), " "), "")
    dismiss()
    finishLevel()
    tapSoon "ContinueButton"
    run(3)
    same(table.concat(dialogs(), " "), expected)
    check(#events() == 2)
end
