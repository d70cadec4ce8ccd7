-- The lucky helm stops at the prize that it has already paid. New spins come with time, for a video, or from the store.
require "way/veteran"

local slots = {
    {item = "Coins", count = 10}, {item = "Hint_1", count = 1}, {item = "Coins", count = 25},
    {item = "Hint_2", count = 1}, {item = "Coins", count = 15}, {item = "Hint_3", count = 1},
    {item = "Coins", count = 100}, {item = "Spins", count = 1}}
local version = 0

local function setWheel(config)
    version = version + 1
    config.update_timer_hours, config.free_spin_amount, config.rewarded_spin_amount = 20, 1, 2
    remote("roulette_config", {version = "9." .. version, config = config})
    run(0.5)
end

local function openHelm()
    dismiss()
    if screen() == "menu" then play() end
    dismiss()
    tapSoon "RouletteButton"
    run(1)
end

local function awaitStop()
    runUntil(function() return visible "RouletteDialogController/Buttons" end)
end

comeBack(9)
openHelm()
tap "ChancesButton"
run(1)
local sum = 0
for _, chance in ipairs(nodes "Chance") do sum = sum + tonumber(chance:match "[%d.]+") end
check(sum == 100, sum)
back()
run(1)

give{SpinsPurchased = 8}
local atFirst = coins()
for winner, prize in ipairs(slots) do
    local weights = {0, 0, 0, 0, 0, 0, 0, 0}
    weights[winner] = 1000000000
    setWheel{slot_reward = slots, slot_weight = weights}
    local before = coins()
    tap "SpinButton"
    check(reports("get_roulette_reward")[winner][prize.item] ~= nil)
    check(coins() == before + (prize.item == "Coins" and prize.count or 0))
    run(0.5)
    check(helmAlpha() < 0.2, "slots that pass quickly are not pale: they flash")
    back()
    if winner % 2 == 0 then tap "SkipButton" end
    awaitStop()
    check(helmSlot() == winner, winner .. " is paid, the pointer is on " .. helmSlot())
    check(helmAlpha() == 1)
end
check(belongings() == atFirst + 150 .. " 1 1 1 0 1" and items "PurchaseSpin" == 1, belongings())

-- Each slot has its field, also on a smaller wheel. A document for a wheel without any prize changes nothing.
setWheel{slot_reward = {slots[1], slots[3], slots[5]}, slot_weight = {0, 0, 1}}
setWheel{slot_reward = {{item = "Nothing", count = 1}}, slot_weight = {1}}
setWheel{slot_reward = slots, slot_weight = {0}}
setWheel{}
check(#exceptions() == 3)
tap "SpinButton"
awaitStop()
check(helmSlot() == 3 and #nodes "Spoke" == 3)
check(reported "get_roulette_reward" == #slots + 1)
dismiss()
reach(11)
check(visible "RouletteButton")

-- The game is killed during a spin: the prize stays, and the next free spin comes after 20 hours.
comeBack(9)
openHelm()
keepMoments(long() and 1 or 120)
tap "SpinButton"
local prize = belongings()
awaitStop()
for moment in eachKill() do
    check(saved "_RouletteFreeSpinsBalance" ~= 0 or belongings() == prize, "killed at " .. moment)
    clock "2026-03-03T06:10:00"
    run(0.1)
    check(saved "_RouletteFreeSpinsBalance" ~= 0, "killed at " .. moment)
end

-- The free spin also comes back when its timer was lost.
comeBack(9, {saved = {_RouletteFreeSpinsBalance = 0}})
clock "2026-03-03T06:10:00"
run(0.1)
check(saved "_RouletteFreeSpinsBalance" == 1)

-- A player who leaves while the video opens still gets the prize, and the counter shows it.
comeBack(9, {saved = {_RouletteFreeSpinsBalance = 0}})
videos "watched"
openHelm()
setWheel{slot_reward = {{item = "Coins", count = 25}}, slot_weight = {1}}
local before = coins()
tap "VideoSpinButton"
back()
run(4)
check(not visible "RouletteDialogController" and coins() == before + 25 and text "CoinCounter" == tostring(coins()))

-- Without spins there are videos first, then the store.
comeBack(9, {saved = {_RouletteFreeSpinsBalance = 0}})
videos "none"
openHelm()
check(text "RouletteButton/Badge" == "!")
check(text "BuySpinsButton" == "15 spins for €0.99", text "BuySpinsButton")
tap "VideoSpinButton"
run(0.5)
check(visible "NotificationDialog")
videos "closed"
run(4)
tap "VideoSpinButton"
run(4)
check(reported "get_roulette_reward" == 0 and saved "_RouletteRewardedSpinsBalance" ~= 1)
videos "watched"
run(4)
tap "VideoSpinButton"
run(2)
awaitStop()
check(reported "get_roulette_reward" == 1 and saved "_RouletteRewardedSpinsBalance" == 1)
while visible "SpinButton" do
    tap "SpinButton"
    awaitStop()
end

online(false)
tap "BuySpinsButton"
run(0.5)
check(visible "LayerNotificationDialog" and not visible "PurchaseSheet")
online(true)
for _, answer in ipairs{"CancelButton", "DeclineButton", "PayButton"} do
    check(items "FreeSpin" == 0)
    tapSoon "BuySpinsButton"
    tapSoon(answer)
    run(1)
end
check(items "FreeSpin" == 15 and text "SpinButton/Badge" == "15" and text "RouletteButton/Badge" == "15")
for seed = 1, long() and 10 or 1 do
    fumble(60, seed)
    run(6)
    openHelm()
end
dismiss()
