-- There is a gift for each day, in both dialogs. A missed day or a clock that is set back restarts the week, but not
-- the month.
require "way/veteran"

local function nextDay(number)
    comeAgain(string.format("2026-03-%02dT10:00:00", number))
    dismiss()
end

-- The welcome gift can only be collected with its button.
comeBack(5, {saved = {_IsWelcomeGiftCollected = 0}})
run(1)
back()
run(1)
check(coins() == 350 and #dialogs() == 0 and not visible "CalendarButton")
restart()
awaitMenu()
tapSoon "WelcomeGiftDialogController/CollectButton"
pcall(tap, "WelcomeGiftDialogController/CollectButton")
dismiss()
restart()
awaitMenu()
dismiss()
check(coins() == 550)

local function useClassicDialog()
    local mechanics = {}
    for name in ("CustomEvent Crossword Leaderboard Teams DailyBonus Roulette CalendarOld CalendarNew RewardRoad " ..
        "RewardedHintTutorial RvCellHint KnowledgeEvent ActivitiesBlock ShopGift Tournament"):gmatch "%a+" do
        mechanics[name] = name == "CalendarOld"
    end
    remote("soft_launch_config", {version = "9.0", config = {mechanics = mechanics}})
    run(1)
end

-- 29 visits. Day 11 is missed, and once the clock goes back by a day.
local function walkMonth(isClassic)
    local dates = {2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 13, 14, 13}
    for date = 14, 28 do dates[#dates + 1] = date end
    local day, last, chests = 1, 1, 0
    for visit, date in ipairs(dates) do
        nextDay(date)
        if isClassic then
            check(reported "calendar_reward_screen_close" == 0, "the new dialog opened on " .. date)
            tapSoon "CalendarButton"
            dismiss()
        end
        day = date == last + 1 and day % 7 + 1 or 1
        last = date
        chests = chests + reported "calendar_progressbar_reward_collected"
        check(saved "_CalendarRewardDayProgress" == day and reported "calendar_reward_collected" == 1, "on " .. date)
        check(saved "_CalendarLongProgress" == (isClassic and 1 or (visit + 1) % 28), "wrong month's total on " .. date)
        if visit == 6 then check(belongings() == (isClassic and "410 2 1 0 0 1" or "445 2 1 0 0 1"), belongings()) end
    end
    check(chests == (isClassic and 0 or 4))
end

-- The classic dialog has no month.
for _, isClassic in ipairs(long() and {true, false} or {false}) do
    comeBack(8, {date = "2026-03-01T10:00:00"})
    dismiss()
    if isClassic then useClassicDialog() end
    walkMonth(isClassic)
end

-- A day whose gift is already collected is shown, but pays nothing.
local before = belongings()
tap "CalendarButton"
tapSoon "CalendarNewDialogController/CollectButton"
dismiss()
check(belongings() == before and saved "_CalendarLongProgress" == 1)

-- Killed at any moment on a day with a chest, the player gets 10 coins for the day and 35 from the chest, once.
comeBack(8, {saved = {_CalendarLongProgress = 6}})
keepMoments(long() and 1 or 20)
run(3)
dismiss()
for moment in eachKill() do
    dismiss()
    check(coins() == 395 and saved "_CalendarLongProgress" == 7, "killed at " .. moment .. ": " .. coins())
end

-- Every missed day interrupts the series, and is reported.
comeBack(8, {date = "2026-03-01T10:00:00"})
dismiss()
for day, breaks in ipairs{0, 1, 1, 1} do
    comeAgain(("2026-03-%02dT10:00:00"):format(day + 1))
    check(reported "calendar_reward_interrupt" == breaks and saved "_CalendarRewardDayProgress" == 2 - breaks, day)
end

-- A longer month also applies when the game starts without a connection.
comeBack(8)
dismiss()
local days = {}
for number = 1, 7 do days["d" .. number] = {Rewards = {Coins = 1}} end
remote("calendar_reward_config", {version = "9.0", config = {DayRewards = days, CalendarLongProgressIntervals = {50},
    CalendarLongProgressesRewards = {{chest_id = "month", reward = {{slot_config = {Coins = {20}}}}}}}})
run(1)
save("_CalendarLongProgress", 40)
save("_CalendarLocalProgressConfig", "[50]")
run(0.1)
online(false)
nextDay(3)
check(saved "_CalendarLongProgress" == 41 and coins() == 370, "the running week does not pay what it began with")
online(true)

-- The classic dialog: each refusal raises the offer. A video pays it, even if it was closed early.
comeBack(8, {date = "2026-03-01T10:00:00"})
dismiss()
useClassicDialog()
restart()
awaitMenu()
dismiss()
local function offerOn(date)
    clock(string.format("2026-03-%02dT10:00:00", date))
    pause()
    resume()
    run(0.5)
    before = coins()
    open "CalendarRewardDialogController"
    run(1)
    -- The back key does nothing; the close button collects the gift.
    back()
    tapSoon(date % 2 == 0 and "CalendarRewardDialogController/CloseButton" or "Day" .. date)
end
local function gained()
    dismiss()
    return coins() - before
end
offerOn(2)
videos "none"
tapSoon "BonusButton"
run(4)
check(coins() == before)
check(gained() == 10 and saved "_CalendarRewardBonusMultiplier" == 3)
offerOn(3)
videos "watched"
tapSoon "BonusButton"
run(1)
check(gained() == 45 and saved "_CalendarRewardBonusMultiplier" == 2)
offerOn(4)
videos "closed"
tapSoon "BonusButton"
run(4)
check(items "Hint1" == 0 and gained() == 0 and items "Hint1" == 2)
check(saved "_CalendarRewardRewardVideoDays" == "[3,4]")

-- If the video's reward comes after "Collect", the day is not paid again.
offerOn(5)
videos "watched"
ads{late = {reward = 1.5}}
run(4)
tapSoon "BonusButton"
run(0.1)
tapSoon "Confirmation/CollectButton"
run(8)
check(gained() == 30 and reported "calendar_reward_collected" == 4)
