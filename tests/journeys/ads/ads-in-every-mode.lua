-- Daily levels and dives have a full-screen card and a banner, too. "No ads" also removes the videos whose buttons are
-- always in sight.
require "way/daily"
require "way/dive"
require "way/shop"
require "way/ad-units"

local function begin(place)
    shopper(32, {language = place.language, size = place.size, ads = {fill = {interstitial = 1, banner = 1}}, saved = {
        ["_DepthsSecrets_LevelId" .. place.language] = 7,
        ["_DepthSecrets_CurrentElement" .. place.language] = '{"Id":4000,"ElementType":"DepthPoint"}'}})
    publish("advertising_config", openGates())
    waitFor "interstitial"
end

local function lastPlacement(format)
    return last(reportsOf("ad_finished", format)).placement
end

for _, place in ipairs(long() and screens or {screens[1]}) do
    local look = looker(place.language)
    begin(place)
    toCalendar()
    startDay()
    runUntil(function() return visible "HouseBanner" end, 5)
    look "daily"
    catchAll()
    runUntil(function() return visible "DailyFinalScreen/ContinueButton" and visible "HouseBanner" end, 10)
    check(adsShown "interstitial" == 1 and lastPlacement "interstitial" == "FullscreenCompleteDailyLevel")
    run(1)
    back()
    run(1)
    check(#dialogs() == 0 and visible "HouseBanner")
    look "daily-final"
    leaveFinalScreen()
    check(not visible "HouseBanner")
    settled()

    begin(place)
    toMap()
    startDiveLevel()
    runUntil(function() return visible "HouseBanner" end, 5)
    look "dive"
    solveCrossword()
    check(adsShown "interstitial" == 1 and lastPlacement "interstitial" == "FullscreenCompleteDepthSecretsLevel")
    check(not visible "HouseBanner", "the banner is visible while the offer is open")
    back()
    run(1)
    check(visible "HouseBanner")
    look "dive-final"
    backToMap "MapButton"
    check(not visible "HouseBanner")
    settled()
end

shopper(32)
play()
dismiss()
for _, hasAds in ipairs{true, false} do
    check(visible "VideoHintButton" == hasAds)
    openShop()
    check(visible "free_coins" == hasAds)
    closeShop()
    give{DisableAds = 1}
    run(1.1)
end
