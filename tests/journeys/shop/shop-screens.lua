-- Every screen of the shop on every kind of device, and random input on them.
require "way/shop"

for index, device in ipairs(screensInAllLanguages()) do
    local function see(name)
        picture(name .. "-" .. device.language .. ".png")
        check(#faults() == 0, name .. " " .. device.language .. ": " .. table.concat(faults(), " | "))
    end

    comeBack(11, {language = device.language, size = device.size, saved = {
        _CoinsAmount = protected(1240), _IsFreeGiftShopDialogTutorialShown = 0}})
    dismiss()
    videos "watched"
    play()
    runUntil(function() return visible "CoinCounter/TutorialCursor" end)
    run(0.6)
    see "pointer"
    openShop()
    see "gift"
    dismiss()
    back()
    run(1)
    dismiss()

    publishPromotions()
    for _, promotion in ipairs(promotions) do
        if promotion.id == "discount" then publishPromotions() end
        -- The others differ only in their texts, and pictures take time.
        if index == 1 or long() or promotion.id == "discount" or promotion.id == "quiet_choice" then
            promote(promotion.id)
            see(promotion.id)
            back()
            run(0.5)
        end
    end
    publish("promotion_placements_config", "{}")
    see "menu"
    openShop()
    see "shop"
    -- The sale has pushed the list's end out of sight.
    drag("Activities", "Shop/CloseButton")
    run(1)
    tap "AllOffersButton"
    run(2)
    see "all-offers"

    tap "Sale/BuyButton"
    runUntil(covered, 1)
    see "sheet"
    tap "PayLaterButton"
    run(0.2)
    comeAgain()
    runUntil(function() return visible "RestoredPurchases" end)
    run(0.6)
    see "restored"
    dismiss()
end

for seed = 1, long() and 20 or 2 do
    shopper(11)
    videos "watched"
    publishPromotions()
    promote(promotions[seed % #promotions + 1].id)
    fumble(40, seed)
    dismiss()
    open "StoreDialogController"
    fumble(120, seed)
    dismiss()
    run(5)
end
