-- Random input and bad documents on the screens that give rewards: nothing stays locked, and nothing is paid twice.
require "way/veteran"

local stations = {
    calendar = function() comeBack(8, {saved = {_CalendarLongProgress = 6, _IsWelcomeGiftCollected = 0}}) end,
    classic = function()
        comeBack(8, {saved = {_CalendarRewardDayProgress = 2}})
        dismiss()
        save("_CalendarRewardIsCollectToday", 0)
        open "CalendarRewardDialogController"
    end,
    chest = function()
        comeBack(19, {saved = {_RewardSequenceIndex = 4, _RewardChestInAppShowNumber = 2, _IsGameElementUnLock_SeaHorse_en = 1}})
        enterLevel()
        solve()
        runUntil(function() return visible "RewardScreen" end)
    end,
}
for seed = 1, long() and 20 or 1 do
    for name, goTo in pairs(stations) do
        goTo()
        fumble(120, seed)
        resize "1080x1920"
        run(3)
        dismiss()
        for _, message in ipairs(exceptions()) do check(false, name .. " " .. seed .. ": " .. message) end
        -- Random input also changes the clock, so there may be several days with a gift.
        local days = saved "_LaunchDaysCount" + (name == "classic" and 1 or 0)
        check(reported "calendar_reward_collected" <= days, name .. " " .. seed)
        check(reported "welcome_gift_get_reward" <= 1, name .. " " .. seed)
        for _, shown in ipairs(nodes "CoinCounter") do
            check(shown:gsub("%D", "") == tostring(coins()), name .. " " .. seed .. " shows " .. shown)
        end
    end
end

-- A calendar without days, without a chest for a target or with an eighth day changes nothing.
comeBack(7)
dismiss()
local days = {}
for number = 1, 8 do days["d" .. number] = {Rewards = {Coins = 1}} end
remote("calendar_reward_config", {version = "9.0", config = {RewardedVideoModificator = 2}})
run(1)
remote("calendar_reward_config", {version = "9.1", config = {DayRewards = days, CalendarLongProgressIntervals = {1, 2}}})
run(1)
check(#exceptions() == 2)
local before = coins()
play()
reach(9)
back()
dismiss()
check(visible "CalendarButton" and reported "calendar_reward_collected" == 1 and coins() >= before + 10)
