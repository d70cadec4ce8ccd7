-- Shared by the journeys about the shop.
require "way/veteran"

-- Comes to the main menu with this many levels, and closes what opens there.
function shopper(levels, options)
    comeBack(levels, options)
    dismiss()
end

-- Publishes a newer document, given as a table or as JSON.
local version = 1
function publish(key, config)
    version = version + 1
    local name = "9." .. version
    remote(key, type(config) == "string" and '{"version":"' .. name .. '","config":' .. config .. "}"
        or {version = name, config = config})
    run(0.3)
end

function openShop()
    tapSoon "ShopButton"
    run(1.6)
end

function openAllOffers()
    openShop()
    tap "AllOffersButton"
    run(2)
end

function closeShop()
    tapSoon "Shop/CloseButton"
    runUntil(function() return not visible "Shop" end)
end

-- Taps a buy button, and then this button of the store's sheet.
function buy(path, answer)
    tapSoon(path .. "/BuyButton")
    runUntil(covered, 1)
    tap("PurchaseSheet/" .. (answer or "Pay") .. "Button")
    run(0.2)
end

-- The store's ledger as one text.
function ledger()
    local entries = {}
    for _, purchase in ipairs(purchases()) do entries[#entries + 1] = purchase.product .. " " .. purchase.state end
    return table.concat(entries, ", ")
end

function money(product, dollars)
    return {Current = {ConsoleId = product, PriceUSD = dollars, Price = "$" .. dollars}}
end

function forVideos(count)
    return {Rewarded = {PriceRewardedVideo = count}}
end

-- Taps a button that plays a video, and waits until it can be tapped again.
function watch(path)
    tapSoon(path .. "/BuyButton")
    run(3.5)
end

local function said(en, de, ru)
    return {en = en, de = de or en, ru = ru or en}
end

local function bundle(id, goods)
    return {OfferId = id, Containers = goods, PaymentConfig = money(id, 1.99)}
end

-- One promotion of each kind, in the order of their list. Each has the product that pays for it.
promotions = {
    {id = "bundle_sale", product = "bundle_start_sale"},
    {id = "discount", product = "discount_offer"},
    {id = "instant", product = "instant_offer"},
    {id = "spins", product = "spins_offer"},
    {id = "hints", product = "crabs", button = "Promotion/crabs"},
    {id = "quiet", product = "quiet_offer"},
    {id = "quiet_choice", product = "quiet_large", button = "Promotion/quiet_large"},
}

function publishPromotions(change)
    local sell = {}
    for _, promotion in ipairs(promotions) do sell[promotion.product] = 1.99 end
    store{sell = sell}
    local title = said("Treasure weekend", "Schatzwochenende", "Выходные с сокровищами")
    local name = said("Captain’s chest", "Truhe des Kapitäns", "Сундук капитана")
    local text = said("Just what you need right now", "Genau das, was du gerade gut gebrauchen kannst",
        "Как раз то, что вам сейчас пригодится")
    local view = {Title = title, Name = name, Description = text, StickerText = said "−50%"}
    local discount = money("discount_offer", 1.99)
    discount.Old = money("coins_3", 3.99).Current
    local list = {
        BundleSales = {{Id = "bundle_sale", BundleId = "bundle_start", OfferTimerMin = 60,
            View = {Title = title, StickerText = said "−50%", StickerIcon = "items/sticker"},
            DiscountPaymentConfig = money("bundle_start_sale", 1.99)}},
        DiscountOffers = {{Id = "discount", Group = "chests", OfferId = "discount_offer", OfferTimerMin = 60,
            View = {Title = title, Name = name, BundleIcon = "items/chest-violet-open", NeedShowHeaderRibbon = true},
            Containers = {Coins = 5000, Hint_1 = 5, Hint_2 = 5, Hint_3 = 3, Spins = 2, DisableAds = 1},
            PaymentConfig = discount},
            -- The placements that come with the game use this one.
            {Id = "ChristmasPromo", OfferId = "winter_gift", OfferTimerMin = 60, View = {Title = title, Name = name},
                Containers = {Coins = 800}, PaymentConfig = money("winter_gift", 1.99)}},
        InstantSales = {{Id = "instant", Group = "chests", OfferId = "instant_offer", View = view,
            Containers = {Coins = 300, Hint_1 = 2}, PaymentConfig = money("instant_offer", 1.99)}},
        InstantSpins = {Id = "spins", Bundle = bundle("spins_offer", {Spins = 12}),
            View = {Title = title, Name = name, Description = text, StickerText = said "×2",
                MultiplierText = said("Twice as many", "Doppelt so viele", "Вдвое больше")}},
        UniqueDesiredHints = {{Id = "hints", View = view, BundleList = {
            bundle("horses", {Hint_1 = 10}), bundle("crabs", {Hint_2 = 6}), bundle("jellies", {Hint_3 = 4})}}},
        UniqueNoAdsBonus = {Id = "quiet", View = view, Bundle = bundle("quiet_offer", {DisableAds = 1, Coins = 500})},
        NoAdsAndBonus = {Id = "quiet_choice", View = view, BundleItems = {
            {Bundle = bundle("quiet_small", {DisableAds = 1, Coins = 400}), View = {Title = said("Small", "Klein", "Малый")}},
            {Bundle = bundle("quiet_large", {DisableAds = 1, Coins = 2600}),
                View = {Title = said("Large", "Groß", "Большой"), StickerText = said "+20%"}}}},
    }
    if change then change(list) end
    publish("promotion_list_config", list)
end

-- Makes this promotion open when the shop is closed.
function promote(id, condition)
    publish("promotion_placements_config", {ShopWindow = {{Id = id, Condition = condition or ""}}})
    openShop()
    closeShop()
    run(0.7)
end
