-- What the shop has beside purchases for money: videos, the gift of the day, the activity slots and the money box.
require "way/shop"

-- Free coins are only there while there is a video, and only a watched one pays.
shopper(3)
videos "none"
openShop()
check(not visible "free_coins")
closeShop()
videos "closed"
run(2)
openShop()
watch "free_coins"
same(coins(), 350)
videos "watched"
watch "free_coins"
same(coins(), 385)
check(not saved "_IAPTotalCount")
videos "none"
tap "free_coins/BuyButton"
run(0.5)
check(coins() == 385 and visible "NotificationDialog")

-- An offer for three videos keeps its count. Whenever the game is killed, the last video either pays or does not count.
videos "watched"
publish("store_bundle_config",
    {{OfferId = "coins_2", Type = "Items", Containers = {Hint_2 = 4}, PaymentConfig = forVideos(3)}})
closeShop()
run(2)
openShop()
watch "coins_2"
same(text "coins_2/BuyButton", "1/3")
comeAgain()
run(3)
openShop()
watch "coins_2"
same(text "coins_2/BuyButton" .. " " .. items "Hint2", "2/3 0")
keepMoments(1)
watch "coins_2"
same(text "coins_2/BuyButton" .. " " .. items "Hint2", "0/3 4")
same(saved "_IAPCount_coins_2", 1)
for moment in eachKill() do
    local state = items "Hint2" .. " " .. saved "_StoreRewardedShowCount_coins_2"
    check(state == "0 " .. protected(2) or state == "4 " .. protected(0), "killed at " .. moment .. ": " .. state)
end

-- The pointer appears in each level until the first gift is collected. On a Monday this is the bottle.
comeBack(8, {saved = {_IsFreeGiftShopDialogTutorialShown = 0}})
dismiss()
openShop()
check(not visible "gift_bottle")
closeShop()
play()
runUntil(function() return visible "CoinCounter/TutorialCursor" end)
openShop()
check(visible "GiftTutorial/gift_bottle")
back()
run(1)
check(screen() == "level" and not visible "Shop")
comeAgain()
dismiss()
play()
runUntil(function() return visible "CoinCounter/TutorialCursor" end)
openShop()
local before = coins()
keepMoments(1)
tap "gift_bottle/BuyButton"
same(coins(), before + 10)
tapSoon "RewardScreen/CollectButton"
runUntil(function() return visible "gift_bottle/Done" end)
closeShop()
run(1)
check(not visible "CoinCounter/TutorialCursor")
openShop()
check(not visible "gift_bottle")
tap "AllOffersButton"
run(2)
check(visible "gift_bottle/Done" and not visible "gift_bottle/BuyButton")

-- At midnight the open shop is filled again.
clock "2026-03-03T10:00:00"
pause()
resume()
run(2)
check(visible "gift_bottle/BuyButton" and visible "AllOffersButton")
for moment = 1, math.min(moments(), 3) do
    returnTo(moment)
    awaitMenu()
    same(coins(), before + (saved "_LastDayShopGiftCollectedPropertyName" == 1 and 10 or 0))
end

-- In the activity slots, the free one is replaced by one for a video, and the one for coins needs enough of them.
shopper(11)
videos "watched"
check(visible "ShopButton/Free")
openShop()
local before = coins()
tap "activity_free/BuyButton"
tap "activity_free/BuyButton"
run(1.5)
check(coins() == before + 10 and visible "activity_more" and not visible "activity_free")
watch "activity_more"
same(coins(), before + 45)
local crabs, horses = items "Hint2", items "Hint1"
earn(55 - coins())
tap "activity_coins/BuyButton"
run(0.5)
check(items "Hint2" == crabs and visible "NotificationDialog")
earn(1)
tap "activity_coins/BuyButton"
same(coins() .. " " .. items "Hint2", "0 " .. crabs + 1)
watch "activity_video"
closeShop()
same(reports("slot_states")[1].collect, 3)
check(not visible "ShopButton/Free")

-- Used slots stay used after a restart. The next day they are available again, even if the player comes earlier in the
-- day.
comeAgain()
dismiss()
run(2)
openShop()
check(visible "activity_coins/Done" and visible "activity_free/Done")
watch "activity_video"
check(items "Hint1" == horses + 2 and visible "activity_video/Done")
publish("shop_activities_block_config", {Timer = 48, Slots = {
    paid = {OfferType = {OfferId = "paid", Type = "Iap", Price = 0.99, ConsoleId = "coins_1"}, Rewards = {Spins = {3}}, UseCount = 1}}})
closeShop()
clock "2026-03-03T08:00:00"
run(0.2)
dismiss()
openShop()
check(text "Activities/Time" ~= "00:00")
local spins = items "FreeSpin"
buy("paid", "Decline")
buy "paid"
run(1)
check(items "FreeSpin" == spins + 3 and visible "paid/Done")

-- The full money box is sold for what it holds, and the next one is larger.
shopper(12, {saved = {_StoredMoneyBoxCoins = protected(500)}})
openAllOffers()
before = coins()
drag("coins_1", "Activities")
drag("coins_2", "coins_1")
run(1)
check(not visible "money_box_2")
same(text "money_box_1", "500 coins")
buy "money_box_1"
same(coins(), before + 500)
run(2.6)
check(not visible "money_box_1" and visible "MoneyBoxUpgradeDialogController")
dismiss()
openShop()

-- A money box whose time runs out disappears from the list.
closeShop()
save("_StoredMoneyBoxCoins", protected(500))
publish("piggy_bank_config", {MoneyBoxes = {{Id = "money_box_1", Parameters = {MinCoins = 300, MaxCoins = 500, Timer = 1}}}})
openAllOffers()
drag("coins_1", "Activities")
drag("coins_2", "coins_1")
run(1)
check(visible "money_box_1")
clock "2026-03-02T11:30:00"
run(0.2)
check(not visible "money_box_1")

-- Offers that cannot be shown are left out, and the shop can be used and left.
closeShop()
publish("store_bundle_config", {
    {OfferId = "odd", Type = "Bingo", PaymentConfig = money("coins_1", 1)},
    {OfferId = "priceless", Type = "Coins", Containers = {Coins = 5}},
    {OfferId = "nothing", Type = "Items", PaymentConfig = money("coins_1", 1)},
    {OfferId = "unseen", Type = "Bundle", View = {BundleIcon = "items/unknown"}, Containers = {Nothing = 1, Coins = 5},
        PaymentConfig = money("coins_4", 1)}})
openAllOffers()
check(visible "unseen" and not visible "odd" and not visible "priceless" and not visible "nothing")
same(logged "The shop cannot show", 3)
exceptions()
closeShop()
run(3)
