-- Each language has its own calendar and board. The language can be changed even in a level or while a chest opens.
require "way/daily"

comeBack(16, {date = "2026-09-26T10:00:00", saved = {
    ["_DailyLevelMonthInfo2026-9en"] = savedMonth{3, 3, 3, 3, 3}, _l_TotalLevelId_de = protected(16),
    _CoinsAmount = protected(12345)}})
toCalendar()
startDay()
swipe(fish()[1])
run(0.1)
local carriers = table.concat(fish(), " ")
language "de"
run(2)
toCalendar()
check(mode() == nil and text "MonthStars" == "0" and text "MonthTitle" == "September 2026")
tap "DayFree"
run(2)
check(caught() == 0 and #fish() == 2)
check(#faults() == 0, table.concat(faults(), " | "))

language "en"
run(2)
toCalendar()
startDay()
check(caught() == 1 and table.concat(fish(), " ") == carriers)
local money = coins()
catchAll()
leaveFinalScreen()
run(1.2)
language "de"
run(5)
check(text "MonthStars" == "0" and visible "DayFree" and not visible "NavBar/Ruvuvovod/Timer")
language "en"
run(2)
check(text "MonthStars" == "18" and #finds() == 1 and coins() == money + 35 and visible "NavBar/Ruvuvovod/Timer")

-- A copy arrives from the cloud during a level, and while the stars fly. A chest that is open in the copy is not paid
-- again.
local opened = savedMonth{3, 3, 3, 3, 3, 3, 3}:sub(1, -2) ..
    ',"DailyLevelRewardInfos":[{"IsUnlocked":true,"CollectionItemId":"scallop"}]}'
for _, isInLevel in ipairs{true, false} do
    comeBack(16, {date = "2026-09-26T10:00:00", saved = {["_DailyLevelMonthInfo2026-9en"] = savedMonth{3, 3, 3, 3, 3}}})
    toCalendar()
    startDay()
    if not isInLevel then
        catchAll()
        leaveFinalScreen()
        run(1.2)
    end
    money = coins()
    restoreCalendar('{"MonthInfo":{"en":{"2026-9":"' .. opened:gsub('"', '\\"') .. '"}}}',
        '{"CompleteItems":{"scallop":true,"whelk":true}}')
    run(5)
    toCalendar()
    check(text "MonthStars" == "21" and text "CollectionButton":find "2/12" and coins() == money and visible "DayFree")
end
