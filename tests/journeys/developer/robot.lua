-- The robot plays main levels by itself, without paying, and leaves nothing behind.
require "way/developer"

local function filesOfRobot()
    return io.popen("find '" .. dataFolder() .. "' -path '*autoplay*' -name '*.png'"):read "a"
end

-- A new player, with whatever opens on the way.
for _, language in ipairs(long() and {"en", "ru", "de", "fr", "es", "pt", "it", "uk"} or {"en"}) do
    local levels = language ~= "en" and 20 or long() and 200 or 50
    start{language = language, date = "2026-03-06T10:00:00"}
    ads{fill = {interstitial = 1}}
    banner(true)
    run(4)
    autoplay(levels)
    check(level() == levels + 1)
    check(adsShown "interstitial" + adsShown "rewarded" == 0 and not visible "HouseBanner")
    check( saved "_IAPTotalCount" == nil and saved "_NoAds" ~= 1)
    dismiss()
end

-- The button starts the robot, and any touch stops it. That touch presses nothing and swipes nothing.
comeBack(20)
play()
dismiss()
check(not visible "AutoPlayButton")
back()
awaitMenu()
openPanel "Auto-play"
tap "AutoCompleteCheatView/Switch"
closePanel()
play()
dismiss()
local left = #words()
for _, target in ipairs{"AutoPlayButton", "Wheel/Letter"} do
    tap "AutoPlayButton"
    run(0.8)
    check(locked())
    press(target)
    run(0.3)
    check(not locked() and not visible "Tile")
    release()
    run(3)
    check(not locked() and #words() == left)
end

-- The game is killed while the robot plays: afterwards the player still has advertisements.
comeBack(26)
banner(true)
openPanel "Auto-play"
tap "AutoCompleteCheatView/Switch"
closePanel()
play()
dismiss()
left = #words()
tap "AutoPlayButton"
runUntil(function() return #words() < left end)
check(not visible "HouseBanner")
picture "playing.png"
comeAgain()
play()
dismiss()
check(saved "_NoAds" ~= 1)
runUntil(function() return visible "HouseBanner" end, 120)

-- With helpers and screenshots. It pays for helpers as long as the coins last, and never opens the shop.
comeBack(20, {size = "270x480"})
openPanel "Auto-play"
for _, switch in ipairs{"LevelScreenshots", "DialogScreenshots", "TutorialScreenshots", "Hint1", "Hint2", "Hint3"} do
    tap(switch .. "/Switch")
end
fill("HintInterval/Field", "1")
fill("StartDelay/Field", "-1")
tap "All/Apply"
closePanel()
play()
autoplay(long() and 30 or 4)
check(coins() < 350)
check(filesOfRobot():find "autoplay/02%-03%-2026_%d+_en/levels/1%-LevelId_21.png", filesOfRobot())
dismiss()
