-- The game is killed at any moment between the last fish and the opened chest: stars, goods and the find are paid once.
require "way/daily"

comeBack(16, {date = "2026-03-06T10:00:00", saved = {
    ["_DailyLevelMonthInfo2026-3en"] = savedMonth{3, 3, 3, 3, 3}, _IsDailyLevelIsFishTutorialShownen = 1}})
toCalendar()
startDay()
while caught() < 5 do swipe(fish()[1]) run(1) end
local function result()
    return table.concat({belongings(), stars "2026-03", #finds(), saved "_RuvuvovodAnalyticsPassedLevels_en"}, " ")
end

keepMoments(long() and 1 or 45)
catchAll()
leaveFinalScreen()
runUntil(function() return visible "CollectionItemInfoDialogController" end)
local undisturbed = result()

for moment in eachKill() do
    toCalendar()
    if stars "2026-03-06" == nil then playToday() end
    dismiss()
    check(result() == undisturbed, ("moment %d: %s, not %s"):format(moment, result(), undisturbed))
end

-- The game is closed before the calendar could show the month's last level: its chest waits for the player in the new
-- month.
comeBack(16, {date = "2026-03-31T20:00:00", saved = {["_DailyLevelMonthInfo2026-3en"] = savedMonth{3, 3, 3, 3, 3}}})
toCalendar()
startDay()
catchAll()
runUntil(function() return visible "DailyFinalScreen/ContinueButton" end, 30)
comeAgain "2026-04-01T10:00:00"
check(not awaitDialog "RuvuvovodUpdateDialogController", "the new month is announced before the old one's chest")
toCalendar()
check(#finds() == 1, "the chest was not opened")
