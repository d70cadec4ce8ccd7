-- When the store is not ready or does not know the product, nothing is credited, and every screen that sells something
-- can be used again and left.
require "way/shop"

local sellers = {
    {button = "coins_2/BuyButton", open = openShop},
    {button = "Promotion/BuyButton", open = function() promote "calm_water" end},
    {button = "Step1", open = function() tapSoon "RoadButton" end},
    {button = "MoneyBoxDialogController/BuyButton", open = function() tapSoon "MoneyBox" end, closesItself = true},
    {button = "BuySpinsButton", open = function()
        play()
        dismiss()
        tapSoon "RouletteButton"
        while not visible "BuySpinsButton" do
            pcall(tap, "SpinButton")
            run(1)
        end
    end},
    {button = "BonusButton", open = function()
        solve()
        runUntil(function() return visible "RewardScreen/CollectButton" end)
    end},
}

local withdrawn = {coins_2 = 0, no_ads_bonus = 0, reward_road = 0, money_box_1 = 0, roulette_spins = 0, level_pack_extra = 0}
for _, trouble in ipairs{{ready = false}, {sell = withdrawn}} do
    comeBack(19, {saved = {
        _RewardSequenceIndex = 4, _StoredMoneyBoxCoins = protected(310),
        _RewardRoadRewards = '[{"Type":"InApp","Item":"Coins","Count":350}]'}})
    store(trouble)
    comeAgain()
    dismiss()
    for _, seller in ipairs(sellers) do
        local clicks = reported "store_start_buy_product" + reported "store_start_buy_sale_product"
        for attempt = 1, 2 do
            if attempt == 1 or seller.closesItself then seller.open() end
            run(1)
            local before = belongings()
            tapSoon(seller.button)
            run(1)
            check(not covered() and belongings() == before, seller.button)
        end
        same(reported "store_start_buy_product" + reported "store_start_buy_sale_product", clicks + 2)
        publish("promotion_placements_config", "{}")
        dismiss()
        check(#dialogs() == 0 and not visible "RewardScreen", seller.button)
    end
    same(ledger(), "")
end
