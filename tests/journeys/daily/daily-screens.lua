-- Every screen of the daily level and its calendar, in a month of six weeks.
require "way/daily"

for _, place in ipairs(screensInAllLanguages()) do
    local language = place.language
    local look = looker(language)
    comeBack(16, {language = language, size = place.size, date = "2026-11-24T10:00:00", saved = {
        ["_DailyLevelMonthInfo2026-11" .. language] = savedMonth{3, 3, 2, 3, 0, 3, 1, [12] = 2},
        ["_DailyLevelLastMonth" .. language] = "2026-10",
        _CompleteCollectionItems = '{"scallop":true,"whelk":true,"oyster":true,"anchor":true,"lifebuoy":true,' ..
            '"lighthouse":true,"compass":true,"spyglass":true,"lantern":true,"amphora":true,"crown":false}'}})
    check(awaitDialog "RuvuvovodUpdateDialogController")
    run(1)
    look "new-month"
    back()
    toCalendar()
    look "calendar"
    tap "Day3"
    tap "MonthChest4"
    run(0.3)
    look "preview"
    tap "Day20"
    run(0.3)
    check(not visible "ChestPreview" and visible "DayVideo")
    look "missed"
    tap "CollectionButton"
    run(1)
    look "collections"
    back()
    run(0.6)
    tap "RuvuvovodScreen/TutorialButton"
    run(1)
    look "rules-1"
    tap "ActionButton"
    run(0.5)
    look "rules-2"
    tap "ActionButton"
    run(0.6)

    tap "Day24"
    tap "DayFree"
    run(2.5)
    look "fish-tip"
    dismiss()
    for _ = 1, 3 do
        swipe(fish()[1])
        run(1.5)
    end
    look "level"
    catchAll()
    runUntil(function() return visible "DailyFinalScreen/ContinueButton" end)
    run(0.5)
    look "final"
    leaveFinalScreen()
    runUntil(function() return visible "HideableCoinCounter" end)
    run(0.8)
    if language == "en" then picture "chest-en.png" end
    runUntil(function() return visible "CollectionItemInfoDialogController" end)
    run(1)
    look "find"
    back()
    run(1.5)
    check(visible "RuvuvovodAllCollectedDialogController")
    look "all-found"
    tap "ActionButton"
    run(1)
    check(visible "DayDone")
    look "done"
end
