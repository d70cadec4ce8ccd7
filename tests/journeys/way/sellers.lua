-- The six screens that sell something for money, in an order in which one player can visit them.
require "way/shop"

sellers = {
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

-- A player to whom each of them has something to offer.
function beginAtSellers()
    comeBack(19, {saved = {
        _RewardSequenceIndex = 4, _StoredMoneyBoxCoins = protected(310),
        _RewardRoadRewards = '[{"Type":"InApp","Item":"Coins","Count":350}]'}})
end
