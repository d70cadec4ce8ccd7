-- The player comes every day and catches all fish. A long run plays all of March and goes on until the last find.
require "way/daily"

comeBack(16, {date = "2026-03-01T09:00:00", saved = {_IsGameElementTutorialShown_Jellyfish_en = 1}})
enterLevel()
back()
run(1)

local chestDays = {[6] = 1, [15] = 2, [24] = 3, [31] = 4}
local expected = 0
-- Coins, sea horses, crabs and jellyfish in each chest. The starfish are still locked and are paid out as 5 coins.
local chestGoods = {"35 0 0 0", "35 1 0 0", "50 0 1 0", "75 0 0 1"}
playDays("2026-03", 1, long() and 31 or 6, function(day, gained)
    expected = chestDays[day] or expected
    check(gained == (chestGoods[chestDays[day]] or "0 0 0 0"), "day " .. day .. " brings " .. gained)
    check(#finds() == expected, "wrong number of finds on day " .. day)
    check(text "MonthStars" == tostring(3 * day))
    check(text "NavBar/Ruvuvovod/Timer":find("^13:5"), "the countdown does not end at midnight")
    local seen, count = {}, 0
    for id in saved "_DailyLevelLasdIds_en":gmatch('[%[,]"(.-)"') do
        check(not seen[id], "level " .. id .. " comes again")
        seen[id], count = true, count + 1
    end
    check(count == math.min(day, 20))
end)

-- A new month is announced once. The button of the announcement starts the day's level.
comeAgain "2026-04-01T10:00:00"
check(awaitDialog "RuvuvovodUpdateDialogController")
startDay "ActionButton"
back()
run(1.5)
check(visible "DayFree" and text "MonthTitle" == "April 2026" and not visible "NextMonth")

-- The announcement does not come again.
local function isAnnounced()
    comeAgain()
    return awaitDialog "RuvuvovodUpdateDialogController"
end
check(not isAnnounced())

if long() then
    check(stars "2026-03" == 93)
    playDays("2026-04", 1, 30)
    playDays("2026-05", 1, 31)
    check(#finds() == 12)
    playDays("2026-06", 1, 6, function(day, gained) check(gained == (day == 6 and "50 0 0 0" or "0 0 0 0"), gained) end)
    check(#finds() == 12 and saved "_DailyLevelMonthInfo2026-6en":find('"IsUnlocked":true,"CollectionItemId":null'))
end
