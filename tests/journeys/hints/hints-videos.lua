-- The video button of a level, the hand for a player who is stuck, and the badge on a letter.
require "way/daily"

local function watch(button, outcome)
    videos(outcome)
    run(2)
    local before = closedLetters()
    tapSoon(button)
    run(1)
    if visible "RewardHintTutorialDialogController" then tap "VideoButton" end
    run(2)
    dismiss()
    return before - closedLetters()
end

stuckIn(60)
remote("rewarded_hint_count_on_level", "2")
check(watch("VideoHintButton", "watched") == 1)
check(watch("VideoHintButton", "closed") == 0 and watch("VideoHintButton", "none") == 0)
check(watch("VideoHintButton", "watched") == 1 and not visible "VideoHintButton")
reopen()
check(not visible "VideoHintButton")
-- The count of videos is gone after the level, so the same level in another language has its own.
finishLevel()
check(not saved "_RewardedHintsUsed60")
-- Each daily level has its own videos, even if yesterday's level was left.
for day = 3, 4 do
    comeAgain("2026-03-0" .. day .. "T10:00:00")
    toCalendar()
    startDay()
    check(watch("VideoHintButton", "watched") == 1 and watch("VideoHintButton", "watched") == 1)
    check(not visible "VideoHintButton")
end

stuckIn(60)
setConfig("hint_rewarded_button_config", {Base = {rewardType = "Coins", coinsCount = 50, isBackShow = true,
    color = "#FFC93C", isAdIconShow = true, isTextBlockShown = true, text = {en = "+50"}}})
run(3)
reopen()
local before = coins()
check(text "VideoHintButton" == "+50" and watch("VideoHintButton", "watched") == 0 and coins() == before + 50)

-- For helpers that the player knows, the hand appears after a minute, but never over a dialog. A touch removes it.
stuckIn(60)
reopen()
tap "Wheel"
run(59)
check(not visible "HintHand")
run(3)
check(visible "Hint3Button/HintHand" and not visible "CellHint")
picture "hand.png"
tap "Wheel"
run(1.1)
check(not visible "HintHand")
open "DictionaryDialogController"
run(62)
check(not visible "HintHand")
dismiss()

-- The hand also appears after five wrong words. With two words left it points at a badge.
local function swipeFiveWrongWords()
    for _ = 1, 5 do
        check(not visible "HintHand")
        swipe(wrong())
        run(0.2)
    end
    run(1.5)
end
while #words() > 2 do swipe(words()[1]) run(0.6) end
dismiss()
swipeFiveWrongWords()
check(visible "CellHint/HintHand")
picture "badge.png"
reopen()
check(visible "CellHint" and watch("CellHint", "closed") == 0 and visible "CellHint")
check(watch("CellHint", "watched") == 1 and not visible "CellHint")

-- The next badge comes only after ten minutes. On the last word it brings the jellyfish.
reach(62)
while #words() > 1 do swipe(words()[1]) run(0.6) end
dismiss()
swipeFiveWrongWords()
check(visible "HintHand" and not visible "CellHint")
clock "2026-03-02T11:00:00"
run(10)
swipeFiveWrongWords()
picture "last-badge.png"
check(watch("CellHint", "watched") == 3)

-- The wait is no longer if the clock was ahead at the last badge and was then put right.
stuckIn(60)
deviceClock(5 * 3600)
reopen()
while #words() > 2 do swipe(words()[1]) run(0.6) end
dismiss()
swipeFiveWrongWords()
check(watch("CellHint", "watched") == 1)
deviceClock(0)
reach(62)
run(600)
while #words() > 2 do swipe(words()[1]) run(0.6) end
dismiss()
swipeFiveWrongWords()
check(visible "CellHint")

-- A video is not lost if the game is killed before its letter is chosen: while a dialog closes, or during the choice.
local function afterKill(closed)
    frame()
    reopen()
    run(1)
    check(closedLetters() == closed - 1)
    reopen()
    run(1)
    check(closedLetters() == closed - 1 and not visible "ChooseScreen")
end
stuckIn(60, {saved = {_CoinsAmount = protected(0)}})
setConfig("no_money_hint_behaviour_config", {no_coin_dialog_show = true, dialog_type = "Hint"})
videos "watched"
run(3)
local closed = closedLetters()
tap "Hint3Button"
tapSoon "NoMoneyToRewardedDialogController/VideoButton"
runUntil(function() return reported "no_coins_dialog_type_rv_finished" > 0 end, 40)
check(closedLetters() == closed)
afterKill(closed)

setConfig("hint_usages_config", {Hint1 = {baseMode = "first_letter", baseModeRewarded = "pick_letter"}})
videos "watched"
run(3)
tap "VideoHintButton"
runUntil(function() pcall(tap, "VideoButton") return visible "ChooseScreen" end, 40)
afterKill(closed - 1)

-- A usage that finds letters only in crosswords is not offered elsewhere.
setConfig("hint_usages_config", {Hint1 = {baseMode = "first_letter", baseModeRewarded = "random_letters"}})
run(3)
reopen()
check(not visible "VideoHintButton")

-- If the player can afford nothing else, the hand points at the video.
stuckIn(60, {saved = {_CoinsAmount = protected(0), _IsGameElementUnLock_SeaHorse_en = 1}})
runUntil(function() return visible "HintHand" end, 70)
check(visible "VideoHintButton/HintHand")

-- The back key declines a letter for a video, as the close button does.
comeBack(30, {saved = {_CoinsAmount = protected(5)}})
videos "watched"
enterLevel()
tapSoon "VideoHintButton"
run(1)
check(visible "VideoButton")
closed = closedLetters()
back()
run(6)
check(closedLetters() == closed)

-- If a video pays after the player has left the level, a sea horse goes into the bag. If its marked letter has been
-- found in the meantime, it opens another one.
local function watchLate(button)
    videos "watched"
    ads{late = {reward = 1.5}}
    run(2)
    tapSoon(button)
    run(1)
    pcall(tap, "RewardHintTutorialDialogController/VideoButton")
    runUntil(function() return adsShown "rewarded" > 0 and not covered() end)
    check(items "Hint1" == 0 and screen() == "level")
end
local function awaitBadge()
    stuckIn(60)
    reopen()
    while #words() > 2 do swipe(words()[1]) run(0.6) end
    dismiss()
    swipeFiveWrongWords()
end
for button, begin in pairs{VideoHintButton = function() stuckIn(60) end, CellHint = awaitBadge} do
    begin()
    watchLate(button)
    back()
    run(4)
    check(items "Hint1" == 1 and screen() == "menu", button)
end
awaitBadge()
closed = closedLetters()
watchLate "CellHint"
local found = words()[2]
swipe(found)
check(not visible "CellHint")
run(4)
check(closedLetters() == closed - #found - 1, closedLetters() .. " of " .. closed)
