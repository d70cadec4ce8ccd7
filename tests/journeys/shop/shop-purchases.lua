-- Purchases for money: what was paid for arrives once, and what was not paid for changes nothing.
require "way/shop"

local function collectRestored()
    runUntil(function() return visible "RestoredPurchases" end, 3)
    tapSoon "RestoredPurchases/CollectButton"
    runUntil(function() return not visible "RestoredPurchases" end)
end

local function lastFailure()
    local all = reports "store_finish_buy_product"
    local status = all[#all].status
    return status.fail or status
end

-- The store's price overrides that of the document, and the coins fly to the counter.
shopper(3)
openShop()
same(reported "store_open", 1)
same(text "coins_2/BuyButton", "€1.99")
buy "coins_2"
same(coins(), 950)
check(text "Shop/CoinCounter" ~= "950")
run(4)
same(text "Shop/CoinCounter", "950")
same(ledger(), "coins_2 finished")
same(saved "_IAPCount_coins_2", 1)
check(not saved "_$_coins_2")
same(#biReports "iap_purchase_completed", 1)

-- A purchase is cancelled, left with the back key, declined, or tried offline. The next tap starts a new one.
buy("coins_2", "Cancel")
same(lastFailure(), "close")
tap "coins_2/BuyButton"
runUntil(covered, 1)
back()
run(0.2)
buy("coins_2", "Decline")
same(lastFailure(), "PaymentDeclined")
online(false)
tap "coins_2/BuyButton"
run(0.5)
check(not covered() and visible "LayerNotificationDialog")
online(true)
same(coins(), 950)
same(ledger(), "coins_2 finished")

-- A product that the store does not know keeps the price of the document. A new one gets the store's price.
closeShop()
store{sell = {fresh = 2.49}}
publish("store_bundle_config", {
    {OfferId = "coins_2", Type = "Coins", Containers = {Coins = 1}, PaymentConfig = money("unheard_of", 7.5)},
    {OfferId = "coins_3", Type = "Coins", Containers = {Coins = 2}, PaymentConfig = money("fresh", 2)}})
openShop()
same(text "coins_2/BuyButton", "$7.5")
tap "coins_2/BuyButton"
run(0.5)
check(not covered())
same(text "coins_3/BuyButton", "€2.49")
buy "coins_3"
same(coins(), 952)

-- "Pay later": a second purchase is refused and does not replace the first one's goods. The first one arrives even if
-- its offer no longer exists.
shopper(3)
openShop()
buy("coins_2", "PayLater")
closeShop()
publish("store_bundle_config",
    {{OfferId = "coins_2", Type = "Coins", Containers = {Coins = 1}, PaymentConfig = money("coins_2", 1.99)}})
openShop()
tap "coins_2/BuyButton"
run(0.5)
same(lastFailure(), "ExistingPurchasePending")
publish("store_bundle_config", {{OfferId = "coins_3", Type = "Coins", Containers = {Coins = 2}, PaymentConfig = money("coins_3", 4)}})
same(ledger() .. " " .. coins(), "coins_2 paid 350")
comeAgain()
collectRestored()
same(ledger() .. " " .. coins(), "coins_2 finished 950")
check(not saved "_IAPTotalCount")
comeAgain()
run(1)
check(coins() == 950 and not visible "RestoredPurchases")

-- Two such purchases are shown together, even if both are missing in the saved data.
shopper(3)
openShop()
buy("coins_2", "PayLater")
buy("coins_3", "PayLater")
kill()
os.execute("rm '" .. dataFolder() .. "'/player.dat*")
restart()
runUntil(function() return visible "RestoredPurchases" end)
run(0.6)
same(text "RestoredPurchases/Coins", "2,100")
-- Leaving with the back key also adds the coins to the counter.
back()
runUntil(function() return #dialogs() == 0 end)
same(coins(), 350 + 2100)
same(text "CoinCounter", "2,450")

-- While nothing says which goods belong to a purchase, it stays open.
shopper(3)
openShop()
buy("coins_2", "PayLater")
publish("store_bundle_config", {{OfferId = "coins_3", Type = "Coins", Containers = {Coins = 2}, PaymentConfig = money("coins_3", 4)}})
save("_$_coins_2", nil)
frame()
comeAgain()
run(1)
same(ledger() .. " " .. coins(), "coins_2 paid 350")
publish("store_bundle_config",
    {{OfferId = "coins_2", Type = "Coins", Containers = {Coins = 5}, PaymentConfig = money("coins_2", 1.99)}})
collectRestored()
same(ledger() .. " " .. coins(), "coins_2 finished 355")

-- So does a step of the road that is missing in the saved data, until the player taps it again.
local road = '[{"Type":"InApp","Item":"Coins","Count":350}]'
shopper(14, {saved = {_RewardRoadRewards = road}})
for _, answer in ipairs{"PayLaterButton", false} do
    same(coins(), 360)
    tapSoon "RoadButton"
    tapSoon "Step1"
    if answer then tapSoon(answer) end
    run(0.5)
    if answer then save("_$_reward_road", nil) end
    frame()
    comeAgain()
    dismiss()
    same(ledger() .. " " .. (saved "_RewardRoadStep" or 0), answer and "reward_road paid 0" or "reward_road finished 1")
end
same(coins(), 710)

-- The game ignores one purchase, as a button in the developer panel can make it do.
shopper(3)
openShop()
failNextPurchase()
buy "coins_2"
check(exceptions()[1]:find "Purchasing restore test.")
same(ledger() .. " " .. coins(), "coins_2 paid 350")
buy("coins_3", "Cancel")
comeAgain()
collectRestored()
same(coins(), 950)

-- The disk is full when the goods arrive: the purchase stays open. If the goods were saved after all, they are not paid
-- out again.
shopper(3)
openShop()
tap "coins_2/BuyButton"
runUntil(covered, 1)
tap "PayButton"
os.execute("ln -s /dev/full '" .. dataFolder() .. "/player.dat.new'")
run(1)
exceptions()
same(ledger() .. " " .. coins(), "coins_2 paid 950")
comeAgain()
run(1)
same(ledger() .. " " .. coins(), "coins_2 finished 950")

-- Killed at any frame of a purchase: whoever has paid has the goods, once.
shopper(3)
openShop()
keepMoments(1)
buy "coins_2"
run(0.5)
check(moments() >= 3)
for moment in eachKill() do
    dismiss()
    local state = ledger() .. " " .. coins()
    check(state == " 350" or state == "coins_2 finished 950", "killed at " .. moment .. ": " .. state)
end

-- "No ads" removes its own row, the free coins and the banner for good.
local function enterLevelWithAds()
    banner(true)
    videos "watched"
    enterLevel()
    run(1)
end
comeBack(30, {size = "1080x2520"})
enterLevelWithAds()
runUntil(function() return visible "HouseBanner" end, 70)
openShop()
check(visible "free_coins" and not visible "HouseBanner")
buy "no_ads"
check(not visible "no_ads" and not visible "free_coins")
closeShop()
run(1)
check(not visible "HouseBanner")
comeAgain()
enterLevelWithAds()
run(5)
check(not visible "HouseBanner")
openAllOffers()
check(visible "coins_1" and not visible "no_ads" and not visible "free_coins")

-- The web shop is used from the next start on.
shopper(3)
publish("iap_main_config", {default_settings = {iap_system = "Xsolla"}})
check(not property "kvh_xsolla_id")
comeAgain()
openShop()
buy "coins_2"
same(coins(), 950)
local user = property "kvh_xsolla_id"
same(#user, 16)
same(biReports("iap_purchase_completed")[1].order_id, "order-" .. user .. "-1")
-- Neither may appear in the log: tokens begin with "eyJ", and receipts contain "Payload".
check(logged "OnInitialized: PASS" > 0 and logged "eyJ" == 0 and logged "Payload" == 0)
run(4)
