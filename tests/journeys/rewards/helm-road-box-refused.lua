-- A purchase that cannot even begin gives nothing, and leaves helm, road and money box usable.
require "way/veteran"

for _, hindrance in ipairs{"offline", "no store"} do
    comeBack(18, {saved = {
        _StoredMoneyBoxCoins = protected(400),
        _RouletteFreeSpinsBalance = 0,
        _RewardRoadRewards = '[{"Type":"InApp","Item":"Coins","Count":350}]',
    }})
    dismiss()
    store{ready = hindrance ~= "no store"}
    restart()
    online(hindrance ~= "offline")
    awaitMenu()
    dismiss()
    local before = belongings()

    local function tryToBuy(opener, button)
        for _ = 1, 2 do
            tapSoon(opener)
            tapSoon(button)
            run(1)
            -- Only the road offers a purchase without a connection.
            check(visible "PurchaseSheet" == (button == "Step1" and hindrance == "offline"), hindrance .. ": " .. button)
            dismiss()
            check(#dialogs() == 0 and belongings() == before, hindrance .. ": " .. button)
        end
    end
    tryToBuy("RoadButton", "Step1")
    tryToBuy("MainMenu/MoneyBox", "BuyButton")
    play()
    dismiss()
    tryToBuy("RouletteButton", "BuySpinsButton")
end
