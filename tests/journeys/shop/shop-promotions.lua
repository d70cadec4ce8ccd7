-- Promotions of every kind, and the sales that some of them begin.
require "way/shop"

local function refusals(id)
    return tonumber(saved("_OfferShowSettings_" .. id):match '"RefuseCount":(%d+)')
end

local function waitUntilClosed()
    runUntil(function() return not visible "Promotion" end, 6)
    run(0.5)
end

-- Each promotion is refused, declined in the store and bought. A sale does not open again while it runs, so it is
-- bought from its row in the shop.
shopper(3)
publishPromotions()
for _, promotion in ipairs(promotions) do
    local id, button = promotion.id, promotion.button or "Promotion"
    local before = belongings()
    promote(id)
    buy(button, "Decline")
    back()
    waitUntilClosed()
    same(refusals(id) .. " " .. belongings(), "1 " .. before)

    openShop()
    if visible "Sale" then
        buy "Sale"
        check(saved "_SaleCurrentPromotionId" == "" and saved "_SalePreviousPromotionId" == id)
        runUntil(function() return not visible "Sale" end)
        same(refusals(id), 0)
    end
    closeShop()
    run(0.7)
    before = belongings()
    buy(button)
    check(belongings() ~= before, id .. " has given nothing")
    if id ~= "spins" then
        back()
        check(visible "Promotion", id .. " can be left while its goods fly")
        run(3.3)
        check(visible "Promotion" and not visible "Promotion/HideableCoinCounter", id .. " keeps its counter")
    end
    waitUntilClosed()
    check(refusals(id) <= 1 and ledger():find(promotion.product .. " finished$"), id)
    publish("promotion_placements_config", "{}")
end
check(not visible "ShopButton/Badge")

-- Conditions can use shows, refusals and purchases. The first one that is true decides.
publish("promotion_placements_config", {ShopWindow = {
    {Id = "spins", Condition = "[IapOffer:spins_offer] == 0"},
    {Id = "bundle_sale", Condition = "[PreviousSaleId] == 'bundle_sale'"},
    {Id = "hints", Condition = "[PromoShowCount:hints] == 2 && [PromoRefuseCount:hints] == 1 && [PromoShowInterval:hints] < 1"},
    {Id = "instant", Condition = ""}}})
openShop()
closeShop()
run(0.7)
check(visible "Promotion/crabs" and #nodes "Promotion" == 1)

-- The close button resets the count of videos, the back key does not. The last video clears the refusals of the whole
-- group.
shopper(3)
videos "watched"
publishPromotions(function(list) list.InstantSales[1].PaymentConfig = forVideos(2) end)
save("_OfferShowSettings_discount", '{"ShowCount":3,"RefuseCount":3}')
promote "instant"
watch "Promotion"
back()
waitUntilClosed()
promote "instant"
same(text "Promotion/BuyButton", "1/2")
tap "Promotion/CloseButton"
waitUntilClosed()
promote "instant"
same(text "Promotion/BuyButton", "0/2")
watch "Promotion"
watch "Promotion"
waitUntilClosed()
same(coins() .. " " .. refusals "instant" .. " " .. refusals "discount", "650 0 0")

-- A sale is the first row of the shop, survives a restart without a connection, and ends on time.
promote "bundle_sale"
same(text "Promotion/OldPrice", "€3.99")
tap "Promotion/CloseButton"
waitUntilClosed()
online(false)
comeAgain()
check(visible "ShopButton/Badge")
openShop()
same(nodes("Shop/Title")[1], "Treasure weekend")
check(text "Sale/Time":find "^59:")
same(biReports("shop_opened")[1].with_elements, "has_offer")
clock "2026-03-02T11:05:00"
run(1)
check(not visible "Sale")
closeShop()
online(true)

-- The dialog closes when its sale ends. A newer list can also end a sale.
comeAgain()
promote "discount"
clock "2026-03-02T12:30:00"
waitUntilClosed()
promote "discount"
back()
waitUntilClosed()
check(visible "ShopButton/Badge")
publishPromotions(function(list) list.BundleSales[1].BundleId = "withdrawn" end)
check(not visible "ShopButton/Badge" and saved "_SalePreviousPromotionId" == "")
promote "bundle_sale"
check(#dialogs() == 0)

-- The sale of one server is over on the next.
shopper(3, {server = true})
publishPromotions()
promote "discount"
kill()
joinServer ""
restart()
awaitMenu()
check(not visible "ShopButton/Badge")

-- The sale that comes with the game opens for a player of level 20, three days after the first start.
shopper(20)
check(not visible "ShopButton/Badge")
clock "2026-03-05T11:00:00"
comeAgain()
dismiss()
same(saved "_SaleCurrentPromotionId", "sale_start")
resize "1080x2400"
openAllOffers()
check(visible "Sale" and not visible "bundle_start", "the bag on sale is offered at its full price as well")

-- Promotions come in levels, too: at their start, with the last helper of a kind, and at the end.
shopper(24, {saved = {_IsGameElementTutorialShown_Roulette_en = 1, _IsDailyLevelIsFishTutorialShownen = 1}})
publishPromotions()
publish("promotion_placements_config", {
    GameScreen = {{Id = "hints", Condition = "[PromoShowCount:hints] == 0"}},
    ItemsAreOver = {{Id = "instant", Condition = "[UsedItem] == 'Hint1'"}},
    DaylyLevelGameScreen = {{Id = "spins", Condition = ""}},
    FinalScreen = {{Id = "quiet", Condition = ""}}})
give{Hint_1 = 1}
enterLevel()
tapSoon "Hint1Button"
run(2)
dismiss()
back()
run(1)
dismiss()
tapSoon "NavBar/Ruvuvovod"
tapSoon "DayFree"
run(4)
dismiss()
back()
run(1)
enterLevel()
finishLevel()
local shown = {}
for _, report in ipairs(reports "offer_screen_open") do
    local id, place = next(report)
    shown[#shown + 1] = place.placement .. " " .. id
end
same(table.concat(shown, ", "), "GameScreen hints, ItemsAreOver instant, DaylyLevelGameScreen spins, FinalScreen quiet")

-- A list with a sale that is to run longer than any calendar changes nothing.
shopper(3)
publishPromotions()
publishPromotions(function(list) list.DiscountOffers[1].OfferTimerMin = 2147483647 end)
check(#exceptions() == 1)
promote "discount"
check(saved "_t_sale":find(3600 * 10000000), saved "_t_sale")
dismiss()

-- When a promotion has closed, its coins are on the counter, even if none have flown there.
shopper(3)
publishPromotions(function(list) list.InstantSpins.Bundle.Containers.Coins = 100 end)
promote "spins"
buy "Promotion"
waitUntilClosed()
same(text "CoinCounter", "" .. coins())
