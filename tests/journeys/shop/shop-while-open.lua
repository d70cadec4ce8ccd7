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
