-- A new player's first thirty levels, with a look at the cove after each. Every feature opens at its level, one dialog
-- at a time, and everything that the player owns has been reported.
require "way/veteran"

local opensAfter = {Aquarium = 6, ShopGift = 8, CalendarReward = 8, Roulette = 9, MoneyBox = 18, RewardRoad = 14}
local buttonsAfter = {CalendarButton = 8, ["MainMenu/MoneyBox"] = 15, RoadButton = 14}

local function watch(seconds)
    for _ = 1, seconds * 10 do
        run(0.1)
        local open = table.concat(dialogs(), " "):gsub("%w*NotificationDialog", "")
        check(not open:find "%w +%w", open)
    end
end

local function sumOf(event)
    local sum = 0
    for _, change in ipairs(reports(event)) do sum = sum + change.delta end
    return sum
end

start{date = "2026-03-02T10:00:00"}
reach(5)
for done = 5, 30 do
    solve()
    runUntil(function() return visible "ContinueButton" end)
    if done >= 10 and done % 5 == 0 then
        runUntil(function() return visible "RewardScreen/CollectButton" end)
        run(0.4)
        check(visible "BonusButton" == (done > 10), "bonus missing or too early after level " .. done)
        check(done == 10 or text "BonusButton" == (done == 30 and "€1.99" or "Watch"), "after level " .. done)
    end
    watch(2)
    dismiss()
    tapSoon "ContinueButton"
    runUntil(function() return level() == done + 1 and visible "Wheel" end)
    watch(1)
    dismiss()
    check(visible "RouletteButton" == (done >= opensAfter.Roulette), "helm missing or too early after level " .. done)

    tapSoon "BackButton"
    watch(2)
    dismiss()
    check(saved "_IsWelcomeGiftCollected" == 1)
    for name, levels in pairs(buttonsAfter) do
        check(visible(name) == (done >= levels), name .. " after level " .. done)
    end
    for name, levels in pairs(opensAfter) do
        check((saved("_IsGameElementUnLock_" .. name .. "_en") == 1) == (done >= levels), name .. " after level " .. done)
    end
    if done == 10 or done == 11 then
        tap "ShopButton"
        run(2)
        check(visible "activity_free" == (done == 11), "activity slots wrong after level " .. done)
        dismiss()
    end
    play()
    dismiss()
end

local chests = {}
for _, report in ipairs(reports "reward_chest_window_open") do
    if report.chest_id:find "^level" then chests[#chests + 1] = report.chest_id end
end
check(table.concat(chests, " ") == ("level_pack "):rep(4) .. "level_pack_extra", table.concat(chests, " "))
check(coins() == sumOf "coins_change", coins() .. " coins, but " .. sumOf "coins_change" .. " were reported")
for _, item in ipairs{"Hint1", "Hint2", "Hint3", "Hint4", "FreeSpin", "PurchaseSpin"} do
    check(items(item) == sumOf("items_change_" .. item), item)
end
