-- The money box fills with levels, is bought for money or videos, and may run out of time.
require "way/veteran"

local function stored() return saved "_StoredMoneyBoxCoins" end

local function comeBackWith(amount)
    comeBack(18, {saved = {_StoredMoneyBoxCoins = protected(amount)}})
    dismiss()
    return coins()
end

local function openBox()
    tapSoon "MoneyBox"
    run(1)
end

local function setBox(parameters, version)
    remote("piggy_bank_config", {version = version or "9.0", config = {MoneyBoxes = {{Id = "money_box_1", Parameters = parameters}}}})
    run(1)
end

-- The level that unlocks the box adds the first coins; the level before does not.
for levels, expected in pairs{[16] = "0", [17] = "10"} do
    comeBack(levels)
    enterLevel()
    solve()
    runUntil(function() return visible "ContinueButton" end)
    run(3)
    check(text "MoneyBox" == expected, text "MoneyBox")
end

-- The box opens by itself once it is full enough to be bought, but not again after the next level.
local before = comeBackWith(290)
for _, isShown in ipairs{true, false} do
    if isShown then play() else tapSoon "ContinueButton" end
    dismiss()
    solve()
    runUntil(function() return visible "ContinueButton" end)
    run(2)
    check(visible "MoneyBoxDialogController" == isShown)
    dismiss()
end
check(text "MoneyBox" == "310" and reported "piggy_bank_dialog_open" == 0)
-- The second level had coin stars.
before = coins()

for _, answer in ipairs{"CancelButton", "DeclineButton"} do
    openBox()
    tap "BuyButton"
    tapSoon(answer)
    run(1)
    check(#dialogs() == 0 and coins() == before and stored() == protected(310))
end
openBox()
tap "BuyButton"
tapSoon "PayButton"
runUntil(function() return coins() == before + 310 end)
back()
runUntil(function() return visible "MoneyBoxUpgradeDialogController" end)
dismiss()
check(stored() == protected(0) and saved "_MoneyBoxId" == protected(1))
openBox()
check(visible "OkButton" and not visible "BuyButton")
fumble(40, 1)
dismiss()

-- The full box says how many more coins it gives than the shop does for the same price, if it does.
local function offer(id, type, amount, price)
    return {OfferId = id, Type = type, Containers = {Coins = amount},
        PaymentConfig = {Current = {ConsoleId = price, PriceUSD = 0.99, Price = "$0.99"}}}
end
comeBackWith(500)
for version, case in ipairs{{400, "coins_1", "+25%"}, {500, "coins_1"}, {100, "coins_2"}} do
    remote("store_bundle_config", {version = "9." .. version, config = {
        offer("money_box_1", "MoneyBox", 0, "money_box_1"), offer("coins", "Coins", case[1], case[2])}})
    run(1)
    openBox()
    check((visible "Sticker" and text "Sticker" or nil) == case[3], case[1] .. " coins as " .. case[2])
    dismiss()
end

-- The box is sold for three videos. Their count survives a restart, and whenever the game is killed, the last video
-- either pays or does not count.
before = comeBackWith(0)
remote("store_bundle_config", {version = "9.0", config = {{OfferId = "money_box_1", Type = "MoneyBox",
    Containers = {Coins = 0}, PaymentConfig = {Rewarded = {PriceRewardedVideo = 3}}}}})
run(1)
save("_StoredMoneyBoxCoins", protected(400))
run(0.1)
for _, video in ipairs{"watched", "none", "closed", "watched"} do
    restart()
    awaitMenu()
    dismiss()
    videos(video)
    run(4)
    openBox()
    tap "BuyButton"
    run(4)
end
check(text "BuyButton" == "2/3" and coins() == before, text "BuyButton")
keepMoments(long() and 1 or 45)
tap "BuyButton"
run(3)
check(coins() == before + 400 and saved "_MoneyBoxId" == protected(0))
for moment = 1, moments() do
    returnTo(moment)
    local isPaid = saved "_StoreRewardedShowCount_money_box_1" == protected(0)
    check(coins() == before + (isPaid and 400 or 0) and stored() == protected(isPaid and 0 or 400), "killed at " .. moment)
end

-- The box runs out of time during the last video: it pays what the player saw.
before = comeBackWith(0)
remote("store_bundle_config", {version = "9.0", config = {{OfferId = "money_box_1", Type = "MoneyBox",
    Containers = {Coins = 0}, PaymentConfig = {Rewarded = {PriceRewardedVideo = 1}}}}})
run(1)
save("_StoredMoneyBoxCoins", protected(400))
setBox{MinCoins = 300, MaxCoins = 500, CoinsPerLevel = 10, Timer = 2}
videos "watched"
ads{late = {reward = 1.5}}
run(4)
openBox()
tap "BuyButton"
run(0.1)
deviceClock(2.5 * 3600)
runUntil(function() return stored() == protected(0) end)
check(coins() == before, "the box has not run out before the reward")
run(8)
check(coins() == before + 400 and not visible "MoneyBoxDialogController")

-- A box with a lifetime empties itself, both while it is open and while the game is closed.
for _, isClosed in ipairs{false, true} do
    comeBackWith(350)
    save("_IsPayForMoneyBox", 0)
    setBox{MinCoins = 300, MaxCoins = 500, CoinsPerLevel = 10, Timer = 2}
    openBox()
    if long() then picture "lifetime.png" end
    if isClosed then kill() end
    clock "2026-03-02T12:30:00"
    if isClosed then restart() end
    run(5)
    check(stored() == protected(0) and saved "_MoneyBoxActivitiesCount" == protected(1))
    check(not visible "MoneyBoxDialogController")
end

-- If a lifetime is removed and set again, it starts over.
comeBackWith(350)
setBox{MinCoins = 300, MaxCoins = 500, CoinsPerLevel = 10, Timer = 2}
remote("piggy_bank_config", {version = "9.1", config = {MoneyBoxes = {{Id = "money_box_1",
    Parameters = {MinCoins = 300, MaxCoins = 500, CoinsPerLevel = 10}}}}})
run(1)
clock "2026-03-02T13:00:00"
remote("piggy_bank_config", {version = "9.2", config = {MoneyBoxes = {{Id = "money_box_1",
    Parameters = {MinCoins = 300, MaxCoins = 500, CoinsPerLevel = 10, Timer = 2}}}}})
run(2)
check(stored() == protected(350), "the old lifetime has run out")

-- A larger box from the cloud keeps its coins when the game starts without a connection. A document without a box, or
-- with a box that can hold nothing, changes nothing.
comeBackWith(0)
setBox{MinCoins = 300, MaxCoins = 900, CoinsPerLevel = 10}
save("_StoredMoneyBoxCoins", protected(800))
run(0.1)
online(false)
restart()
awaitMenu()
dismiss()
check(text "MoneyBox/Chip" == "800")
online(true)
run(5)
remote("piggy_bank_config", {version = "9.1", config = {Info = true}})
run(1)
setBox({MinCoins = 300}, "9.2")
run(5)
check(#exceptions() == 2 and text "MoneyBox/Chip" == "800" and stored() == protected(800))
