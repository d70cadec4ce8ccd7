-- Offers that end while the player looks at them, or whose goods arrive from elsewhere.
require "way/shop"

-- A newer list ends the sale: its dialog closes, and its row in the shop disappears.
local function endSales() publishPromotions(function(list) list.DiscountOffers[1].OfferTimerMin = 30 end) end
shopper(8)
publishPromotions()
promote "discount"
check(visible "Promotion")
endSales()
run(1)
check(not visible "Promotion")
promote "discount"
tapSoon "Promotion/CloseButton"
run(1)
openShop()
check(visible "Sale")
endSales()
run(1)
check(not visible "Sale")
closeShop()
run(1)
dismiss()

-- "No ads" arrives from another device: neither the shop nor a promotion sells it again.
promote "quiet"
check(visible "Promotion")
save("_NoAds", 1)
run(1)
check(not visible "Promotion")
save("_NoAds", 0)
openShop()
check(visible "no_ads")
save("_NoAds", 1)
run(0.5)
check(not visible "no_ads")

-- What is on sale has no second row with its full price. That one is back as soon as the sale is over.
local function sell(sale, offer, prices)
    shopper(3)
    publish("store_view_config", {NeedAnimateItems = true, MinBundleList = {offer, "coins_2"}})
    publishPromotions(function(list)
        list.BundleSales[1].BundleId = offer
        list.BundleSales[1].DiscountPaymentConfig = prices or list.BundleSales[1].DiscountPaymentConfig
        list.DiscountOffers[1].Containers = {Coins = 1500}
    end)
    promote(sale)
    dismiss()
    publish("promotion_placements_config", "{}")
end
local function buySale() buy "Sale" end
local function waitForEnd() clock "2026-03-02T11:05:00" end
for _, case in ipairs{
    {"bundle_sale", "bundle_start", openShop, waitForEnd},
    {"bundle_sale", "bundle_start", openAllOffers, buySale},
    {"bundle_sale", "coins_3", openAllOffers, publishPromotions},
    {"bundle_sale", "no_ads", openShop, waitForEnd},
    {"discount", "coins_3", openAllOffers, buySale},
} do
    local sale, offer, open, finish = table.unpack(case)
    sell(sale, offer)
    open()
    check(visible "Sale" and not visible(offer), offer .. " has two prices")
    finish()
    run(3)
    check(not visible "Sale" and visible(offer), offer .. " is not back")
    closeShop()
end

-- A sale hides neither what costs less nor what costs only videos.
sell("discount", "coins_3")
local function coins(id, payment)
    return {OfferId = id, Type = "Coins", Containers = {Coins = 1500}, PaymentConfig = payment}
end
publish("store_bundle_config", {coins("free", forVideos(2)), coins("cheap", money("coins_1", 0.99)),
    coins("dear", money("coins_3", 3.99)), coins("dearest", money("coins_4", 8.99))})
openAllOffers()
check(visible "free" and visible "cheap" and not visible "dear" and not visible "dearest")
waitForEnd()
run(1)
check(visible "dear" and visible "dearest")
closeShop()

-- "No ads" on sale disappears for whoever has it. A sale without a price is not shown, so the usual row stays.
sell("bundle_sale", "no_ads")
openShop()
save("_NoAds", 1)
run(0.5)
check(not visible "Sale")
waitForEnd()
run(1)
check(not visible "no_ads")
closeShop()
sell("bundle_sale", "bundle_start", {Old = money("coins_3", 3.99).Current})
openShop()
check(not visible "Sale" and visible "bundle_start")
