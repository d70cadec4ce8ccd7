-- What advertisements look like on each kind of screen.
require "way/player"
require "way/ad-units"

for _, screen in ipairs(screensInAllLanguages()) do
    screen.ads = {viewer = "hand", fill = {interstitial = 1, banner = 1}}
    beginOn(screen)
    remote("advertising_config", {version = "2.0.0", config = openGates{InterstitialIntervals = {FirstShowLevel = 5}}})
    run(5)
    for _, seconds in ipairs{2, 9, 15.1} do
        waitFor "rewarded"
        check(video "Store")
        run(seconds)
        look "video"
        back()
        run(3)
    end

    reach(5)
    look "banner"
    solve()
    runUntil(adOnScreen, 10)
    run(2)
    back()
    check(adOnScreen() == "interstitial" and not visible "AdCloseButton")
    look "interstitial"
    run(3.1)
    tap "AdCloseButton"
    runUntil(function() return visible "ContinueButton" end, 6)
    run(2)
    check(visible "HouseBanner")
    look "final-screen"

    remote("ad_mediation_config", {version = "2.0.0", config = placeholderDocument()})
    run(1)
    restart()
    run(8)
    ads{showFails = true, lose = {"displayFailed"}}
    check(video "Store")
    run(1)
    check(visible "AdPlaceholder")
    look "placeholder"
    run(8)
end
