-- A day that begins while the menu is open is noticed within a minute, and so is a clock that was set back.
start{date = "2026-03-01T10:00:00", saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000}}
run(3)
local days = saved "_LaunchDaysCount"
check(saved "_TodayStartSessionCount" == 1)
restart()
check(saved "_TotalPlayingTime" > 2)
run(3)
check(saved "_TodayStartSessionCount" == 2)
check(saved "_LaunchDaysCount" == days)

for _, date in ipairs{"2026-03-02T10:00:00", "2026-03-01T10:00:00"} do
    clock(date)
    run(61)
    days = days + 1
    check(saved "_LaunchDaysCount" == days, "wrong number of days on " .. date)
    check(saved "_TodayStartSessionCount" == 1)
end

-- Tapping "Play" at once does not skip the day's gift.
require "way/veteran"
comeBack(12)
comeAgain "2026-03-03T10:00:00"
pcall(tap, "PlayButton")
run(1)
check(visible "CalendarNewDialogController", "the day's gift is missed")

-- Nor does tapping it while the game resumes.
dismiss()
pause()
clock "2026-03-04T10:00:00"
resume()
pcall(tap, "PlayButton")
run(2)
check(visible "CalendarNewDialogController", "the gift of the next day is missed")

-- A player who leaves while the gift's dialog is open finds the next day's gift in it, and may come only for that. It
-- is left before any tap, behind a chest of the month, and while the gift flies.
save("_CalendarLongProgress", 6)
for i, taps in ipairs{{}, {}, {"RewardScreen/CollectButton", "CalendarNewDialogController/CollectButton"}} do
    for _, button in ipairs(taps) do tapSoon(button) end
    local shownCoins = text "CoinCounter"
    pause()
    clock(("2026-03-%02dT10:00:00"):format(i + 4))
    resume()
    run(2)
    check(saved "_CalendarRewardIsCollectToday" == 1, "the gift of " .. i + 4 .. " March is late")
    check(i ~= 2 or text "CoinCounter" == shownCoins, "the chest is counted before it is collected")
end
dismiss()

-- If the player has opened the dialog to look at it, the new gift is added to the counter, too.
run(2)
dismiss()
tapSoon "CalendarButton"
pause()
clock "2026-03-10T10:00:00"
resume()
run(2)
tapSoon "CalendarNewDialogController/CollectButton"
run(5)
dismiss()
check(text "CoinCounter" == tostring(coins()), text "CoinCounter" .. " coins are shown of " .. coins())

-- A tip stays open overnight. After the new day's gift, it is still the only one.
comeBack(40, {server = true})
dismiss()
comeAgain "2026-03-03T10:00:00"
runUntil(function()
    pcall(tap, "CollectButton")
    return visible "BlackScreen/Color"
end)
pause()
clock "2026-03-04T10:00:00"
resume()
for _ = 1, 10 do
    run(2)
    for _, button in ipairs{"CollectButton", "ActionButton"} do pcall(tap, button) end
end
check(#dialogs() == 0)
check(#nodes "TutorialCursor" == 1, "two tips at once")
