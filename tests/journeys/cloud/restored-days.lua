-- What a restored save says about days counts only where it is still true: in the same week, or on the same day.
require "way/cloud"
require "way/daily"

local fresh = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000, _IsWelcomeGiftCollected = 1}
local starDayEnd = "_DailyMechanicEndDateDate_StarDay"

local function daysOfWeek()
    comeAgain()
    dismiss()
    tap "ProfileButton"
    run(1)
    local days = text "Player.Profile.Counter.DaysInWeek"
    dismiss()
    return days
end

-- Puts one game on two devices. The second one is the current player.
local function pair(device, date)
    comeBack(40, {server = true, date = date})
    dismiss()
    check(cloudSave("Ann", phrase))
    player(device, {saved = fresh})
    run(5)
    dismiss()
    check(cloudSave("Ann", phrase))
    run(3)
end

-- A day later that day's gift is available, and so is today's level if the copy does not have it.
comeBack(40, {server = true, date = "2026-03-02T10:00:00"})
playToday()
dismiss()
check(cloudSave("Bob", phrase))
run(1)
kill()
clock "2026-03-03T10:00:00"
local played = {_l_TotalLevelId_en = protected(20), _IsGameElementTutorialShown_Ruvuvovod_en = 1,
    _IsGameElementTutorialShown_DepthSecrets_en = 1}
for key, value in pairs(fresh) do played[key] = value end
player("tablet", {saved = played})
awaitMenu()
playToday()
dismiss()
check((text "NavBar/Ruvuvovod"):find ":", "nothing counts down to the next daily level")
check(cloudSave("Bob", phrase))
run(3)
dismiss()
run(2)
check(not (text "NavBar/Ruvuvovod"):find ":", "today's daily level is not offered")
check(daysOfWeek() == "2", "the profile does not show two days this week")
check(saved "_CalendarRewardDayProgress" == 2 and saved "_CalendarRewardIsCollectToday" == 1, "the day's gift is withheld")

-- Two weeks after the gift that has brought a Star Day.
comeAgain "2026-03-04T10:00:00"
dismiss()
check(saved(starDayEnd), "no Star Day")
run(60)
kill()
clock "2026-03-17T10:00:00"
player "phone"
run(5)
dismiss()
check(cloudSave("Bob", phrase))
run(3)
dismiss()
check(reported "calendar_reward_collected" == 1, "a new device withholds the day's gift")
check(daysOfWeek() == "1", "the days of an earlier week are counted")
check(not saved(starDayEnd), "an old gift starts a Star Day")

-- A laptop has slept with the game open. It receives the gifts taken on the phone before it notices the new day.
pair("laptop", "2026-03-02T10:00:00")
dismiss()
online(false)
player "first"
for _, day in ipairs{"2026-03-03", "2026-03-04"} do
    comeAgain(day .. "T10:00:00")
    run(3)
    dismiss()
end
run(3)
local rich = coins()
player "laptop"
online(true)
run(80)
dismiss()
check(saved "_CalendarRewardDayProgress" == 3 and coins() == rich, "the gifts start again, or one comes twice")

-- Two devices take turns, only for the day's gift. The gift is taken before the network is there, and the week
-- continues.
pair("tablet", "2026-03-02T10:00:00")
run(5)
for day = 3, 6 do
    kill()
    clock(("2026-03-%02dT10:00:00"):format(day))
    player(day % 2 == 0 and "tablet" or "first")
    restart()
    online(false)
    run(3)
    online(true)
    for _ = 1, 2 do
        run(20)
        dismiss()
    end
    run(5)
    check(saved "_CalendarRewardDayProgress" == day - 1, "the wrong gift on day " .. day)
end

-- The tablet was played in the evening and is off now, while this device takes its gifts without a network. The evening
-- is not lost.
kill()
player "tablet"
if not running() then restart() end
run(20)
dismiss()
playToday()
run(10)
kill()
player "first"
for day = 7, 8 do
    clock(("2026-03-%02dT10:00:00"):format(day))
    restart()
    online(false)
    run(5)
    dismiss()
    run(3)
    if day < 8 then kill() end
end
online(true)
run(40)
dismiss()
check(stars "2026-03-06" > 0)

-- A day that was opened for a video is open on the other devices, too.
videos "watched"
toCalendar()
tapSoon "Day4"
tapSoon "DayVideo"
run(4)
check(cloudCopy().DailyLevel.MonthInfo.en["2026-3"]:find '"4":{"Stars":0,"IsAvailable":true}')

-- On a new phone the gifts contain helpers and spins at once, not only after the first level there.
comeBack(40, {server = true, date = "2026-03-02T10:00:00"})
dismiss()
check(cloudSave("Dora", phrase))
run(1)
player("new phone", {})
run(5)
dismiss()
check(cloudSave("Dora", phrase))
run(3)
dismiss()
check((saved "_RewardRoadRewards"):find '"Item":6', "coins take the place of a spin on the road")
