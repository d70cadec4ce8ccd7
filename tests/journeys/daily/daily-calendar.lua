-- Days that were missed or lack a star, earlier months, other languages, and a clock that is set back.
require "way/daily"

local full = {}
for day = 1, 15 do full[day] = 3 end
comeBack(16, {date = "2026-03-10T10:00:00", saved = {
    ["_DailyLevelMonthInfo2026-3en"] = savedMonth{2, 3}, ["_DailyLevelMonthInfo2026-2en"] = savedMonth(full),
    _IsDailyLevelIsFishTutorialShownen = 1}})
toCalendar()

-- Turning to a month opens its chests, once. The sea horse is not unlocked yet, so it is paid out as 5 coins.
local money = coins()
for _ = 1, 2 do
    tap "PreviousMonth"
    run(0.6)
    check(text "MonthTitle" == "February 2026" and visible "Day28" and not visible "Day29")
    check(#finds() == 2 and text "CollectionButton":find("2/12"))
    check(coins() - money == (items "Hint1" > 0 and 70 or 75), coins() - money)
    tap "NextMonth"
    run(0.6)
end

-- A missed day opens for a watched video only, and stays open.
tap "Day5"
for _, answer in ipairs{"none", "closed"} do
    videos(answer)
    run(1.2)
    tap "DayVideo"
    run(2)
    check(mode() == nil and stars "2026-03-05" == nil, answer)
end
videos "watched"
run(1.2)
startDay "DayVideo"
back()
run(1.5)
tap "Day5"
check(visible "DayFree")

-- The video's reward may come late. Then it opens the day, but does not take the player there from another screen.
tap "Day6"
videos "watched"
ads{late = {reward = 2}}
run(1.2)
tap "DayVideo"
tapSoon "NavBar/Main"
tapSoon "SettingsButton"
run(4)
check(visible "SettingsDialogController" and mode() == nil)
ads{late = {}}
toCalendar()
tap "Day6"
check(visible "DayFree")

-- A replay is paid for once, even if the game is killed right after the tap. A worse result keeps the stars.
tap "Day1"
money = coins()
sounds()
tap "DayCoins"
frame()
local heardNow = table.concat(sounds(), " ")
check(heardNow:find "^button%-water" and not (heardNow .. " "):find "button ", heardNow)
comeAgain()
check(coins() == money - 25)
toCalendar()
tap "Day1"
startDay()
missFish()
check(stars "2026-03-01" == math.max(2, caught() // 2))
leaveFinalScreen()
-- Tapping on the final screen several times does not order another replay.
for _ = 1, 25 do
    press "DailyFinalScreen/ContinueButton"
    release()
end
run(1)
check(visible "DayCoins" and coins() == money - 25)
dismiss()

-- Without coins the shop opens.
setConfig("ruvuvovod_daily_level_config", {stars_by_fishes = {1, 2, 3}, min_count_fishes = 6, start_fishes = 2,
    max_words_count = 12, coin_level_price = 9999})
save("_DailyLevelMonthInfo2026-3en", savedMonth{2, 3})
tap "PreviousMonth"
run(0.6)
tap "NextMonth"
run(0.6)
tap "Day1"
tap "DayCoins"
run(1)
check(visible "StoreDialogController")
dismiss()

-- Catching more fish than the last star needs keeps all three stars.
tap "Day10"
startDay()
catchAll()
check(caught() > 3 and stars "2026-03-10" == 3)
leaveFinalScreen()
dismiss()

-- There is no month after the current one, and none before January 2024.
clock "2024-02-29T10:00:00"
tap "NavBar/Main"
run(0.6)
toCalendar()
check(text "MonthTitle" == "February 2024" and visible "Day29" and not visible "NextMonth")
tap "PreviousMonth"
run(0.6)
check(not visible "PreviousMonth")
for seed = 1, long() and 10 or 1 do fumble(40, seed) end
dismiss()

-- Midnight passes while the calendar is open. The next visit shows the new month, so it needs no announcement.
comeBack(16, {date = "2026-03-31T23:59:40"})
toCalendar()
run(25)
check(text "MonthTitle" == "March 2026")
tap "NavBar/Main"
run(0.6)
toCalendar()
check(text "MonthTitle" == "April 2026" and text "DayFree":find "1 April")
restart()
awaitMenu()
check(not awaitDialog "RuvuvovodUpdateDialogController")

-- Finds of a collection that was dropped do not count.
comeBack(16, {saved = {_CompleteCollectionItems = '{"boot":true,"scallop":true}'}})
toCalendar()
check(text "CollectionButton":find "1/12")
