-- A new player meets the helpers: locked, then each with a free use, and the video button between them.
require "way/hints"

local function toastOf(button)
    tap(button)
    run(0.5)
    return text "LayerNotificationDialog"
end

local function toNextLevel()
    finishLevel()
    tapSoon "ContinueButton"
end

local function meet(number, name, letters)
    local button = "Hint" .. number .. "Button"
    runUntil(function() return visible(button) and text(button) == "Free" end)
    run(0.5)
    picture(name .. ".png")
    local before, closed = belongings(), closedLetters()
    back()
    tap(button)
    if number == 2 then
        run(1)
        check(not visible "CancelButton" and visible "TutorialCursor")
        tap "BlackScreen"
        check(visible "ChooseScreen")
        pickFirst()
    end
    check(belongings() == before)
    run(0.8)
    check(closedLetters() == closed - letters and text(button) ~= "Free")
    dismiss()
end

start{}
reach(2)
check(not visible "Hint1Button")
solve()
meet(1, "sea-horse", 1)
check(toastOf "Hint2Button" == "Opens in 13 levels" and not visible "Hint3Button")
picture "locked.png"
-- When the words are no longer shown by a hand, a hand points at the helpers if the player finds nothing for a while.
for number = 3, 5 do
    reach(number)
    runUntil(function() return visible "HintHand" end, 61)
end

reach(7)
check(not visible "VideoHintButton")
reach(8)
check(visible "VideoHintButton/TutorialCursor")
picture "video-button.png"
tap "VideoHintButton"
dismiss()
check(not visible "VideoHintButton/TutorialCursor")

reach(15)
check(toastOf "Hint2Button" == "Opens after this level")
toNextLevel()
meet(2, "crab", 1)
check(toastOf "Hint3Button" == "Opens in 11 levels")
reach(26)
toNextLevel()
meet(3, "jellyfish", 3)
back()
awaitMenu()

-- A player who comes back late is introduced to one helper after the other.
comeBack(40, {saved = {_IsGameElementTutorialShown_SeaHorse_en = 0, _IsGameElementTutorialShown_Crab_en = 0,
    _IsGameElementTutorialShown_Jellyfish_en = 0}})
dismiss()
local before = belongings()
play()
local closed = closedLetters()
dismiss()
check(closedLetters() == closed - 5 and belongings() == before)
back()
awaitMenu()

-- A helper that the player wins or buys early can be used at once, and the next level explains it.
comeBack(10)
enterLevel()
give{Hint_2 = 1}
closed = closedLetters()
check(help(2) == 1 and closedLetters() == closed - 1 and items "Hint2" == 0)
toNextLevel()
meet(2, "crab-early", 1)

-- Whoever knows a helper has it on another device, too, where nothing says that it was open.
comeBack(10, {saved = {_IsGameElementTutorialShown_Crab_en = 1}})
enterLevel()
check(help(2) == 1)
