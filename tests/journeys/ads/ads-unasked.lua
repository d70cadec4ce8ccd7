-- Interstitials and the banner keep to their rules, and "no ads" ends both.
require "way/player"
require "way/ads"

local function nextLevel()
    reach(level() + 1)
end

local function adAfterLevel()
    local before = adsShown "interstitial"
    waitFor "interstitial"
    nextLevel()
    return adsShown "interstitial" > before
end

local function wait(seconds)
    pause()
    run(seconds)
    resume()
end

-- The rules that come with the game, tried by a slow player.
start{ads = {fill = {interstitial = 1, banner = 1}}}
runUntil(function() return adReady "rewarded" end, 10)
reach(19)
wait(600)
-- The offer that may follow a card waits a week after the first start.
clock "2026-03-09"
check(not adAfterLevel() and adsShown "interstitial" == 0 and adsShown "banner" == 0, "an ad came before 20 levels")
solve()
runUntil(function() return adsShown "interstitial" == 1 end, 10)
run(1)
check(table.concat(dialogs()):find "Promotion", "no offer has followed the ad: " .. table.concat(dialogs(), " "))
runUntil(function()
    if not pcall(tap, "ContinueButton") then dismiss() end
    return level() == 21
end)
check(reported "ad_inters_shown" == 1)
settled()
check(not adAfterLevel(), "a second ad came within eight minutes")
wait(480)
check(video "Store")
run(1)
check(not adAfterLevel(), "an ad came right after a video")
wait(300)
check(adAfterLevel())
reach(25)
check(adsShown "banner" == 0 and not visible "HouseBanner")
nextLevel()
check(visible "HouseBanner" and adsShown "banner" == 1)

-- Dialogs hide the banner, except for the dictionary. It changes after a minute on the screen.
local first = text "HouseBanner"
open "BonusWordsDialogController"
check(not visible "HouseBanner")
run(1)
back()
run(1)
check(visible "HouseBanner" and text "HouseBanner" == first)
-- A word that is dragged on to the banner counts as a word, not as a click.
local left = #words()
local longest = words()
table.sort(longest, function(a, b) return #a > #b end)
hold(longest[1])
press "Wheel"
press "HouseBanner"
release()
run(2)
check(#words() == left - 1)
tap "DictionaryButton"
run(1)
check(visible "DictionaryDialogController" and visible "HouseBanner")
back()
run(62)
check(text "HouseBanner" ~= first and adsShown "banner" == 2)
check(reported "ad_banner_click" == 0 and reported "ad_banner_shown" >= 1)
tap "HouseBanner"
run(0.2)
back()
run(2)
check(screen() == "menu" and not visible "HouseBanner" and #biReports "ad_redirected" == 1)

-- "No ads" takes effect at once and survives a restart. Videos stay.
dismiss()
play()
dismiss()
check(visible "HouseBanner")
give{DisableAds = 1}
run(0.1)
check(not visible "HouseBanner")
for _ = 1, 2 do
    wait(600)
    check(not adAfterLevel() and not visible "HouseBanner" and adReady "rewarded")
    restart()
    run(8)
    dismiss()
    play()
end

-- There are no cards in the first minutes of the first run. A card never follows the last level of a pack.
beginWithVideo({ads = {fill = {interstitial = 1}}},
    {advertising_config = openGates{InterstitialIntervals = {FirstShowDelaySec = 600}}})
reach(8)
check(adsShown "interstitial" == 0)
wait(600)
check(adAfterLevel() and adAfterLevel() and not adAfterLevel() and level() == 11)
check(not visible "HouseBanner", "the banner is visible without an ad")

-- A later run begins with the same pause as after a video.
remote("advertising_config", {version = "2.1.0", config = openGates{InterstitialIntervals = {CooldownAfterRewardedSec = 300}}})
restart()
run(8)
dismiss()
play()
check(not adAfterLevel())
wait(300)
check(adAfterLevel())

-- A banner that arrives while a finger is down waits until it is lifted.
hold(words()[1])
banner(true)
run(65)
check(not visible "HouseBanner")
release()
run(0.1)
check(visible "HouseBanner")

-- An interstitial replaces a video that is not available, even for a player with "no ads".
remote("advertising_config", {version = "3.0.0", config = openGates{NeedShowInterInsteadOfRewarded = true}})
give{DisableAds = 1}
videos "none"
run(1)
check(video "Roulette")
run(0.5)
counts(1, 1, "in the place of a video")
check(reported "rewarded_video_finished" == 1)
settled()
