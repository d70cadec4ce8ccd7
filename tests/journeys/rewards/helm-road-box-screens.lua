-- The lucky helm, the road of rewards and the money box: every text fits beside a million coins, in three languages
-- and formats.
require "way/veteran"

for _, format in ipairs(screensInAllLanguages()) do
    local look = looker(format.language)
    comeBack(24, {language = format.language, size = format.size, saved = {
        _CoinsAmount = protected(1234567), _StoredMoneyBoxCoins = protected(490), _RewardRoadStep = 2}})
    videos "watched"
    dismiss()
    look "menu"
    tap "RoadButton"
    run(1.5)
    look "road"
    dismiss()

    tap "MainMenu/MoneyBox"
    run(1)
    look "box"
    tap "InfoButton"
    run(1)
    look "box-info"
    dismiss()

    play()
    dismiss()
    look "level"
    tap "RouletteButton"
    run(1)
    look "helm"
    staysFree("Panel/Roulette.Title", "Panel/CoinCounter")
    tap "ChancesButton"
    run(1)
    look "chances"
    tap "RouletteInfoDialog/CloseButton"
    while visible "SpinButton" do
        tapSoon "SpinButton"
        run(1)
        look "spinning"
        runUntil(function() return visible "HelmWheel" and visible "Buttons" end)
    end
    look "helm-spent"
    dismiss()

    solve()
    runUntil(function()
        pcall(tap, "RewardScreen/CollectButton")
        return visible "MoneyBoxDialogController"
    end, 30)
    run(1)
    look "box-full"
    tap "BuyButton"
    tapSoon "PayButton"
    runUntil(function() return visible "MoneyBoxUpgradeDialogController" end)
    run(1)
    look "box-upgrade"
    dismiss()
    look "final"
    open "MoneyBoxAnnouncementDialogController"
    run(1)
    look "box-announcement"
    dismiss()
end
