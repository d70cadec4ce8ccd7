-- Words that the board does not ask for fill a bottle, and a full one brings coins.
require "way/veteran"

for _, screen in ipairs(screens) do
    beginOn(screen)
    reach(4)
    check(not visible "Bottle")

    -- A player who repeats a wrong word is told so.
    swipe(wrong())
    check(not visible "NotificationDialog")
    swipe(wrong())
    run(0.5)
    check(visible "NotificationDialog")
    look "wrong"
    run(3)

    -- The bottle comes with the first extra word and explains itself.
    swipe(extra())
    run(2.5)
    look "tutorial"
    -- Playing on dismisses the explanation and loses no letter.
    local left = #words()
    swipe(words()[1])
    check(#words() == left - 1)
    run(1)
    check(text "Chip" == "10%", text "Chip")
    tap "Bottle"
    run(1)
    check(text "BonusWordsDialogController/Content/Panel/Bar" == "1/10")
    look "bottle"
    back()
    run(1)

    -- The last word that the bottle needs.
    save("_CurrentBonusWordsProgreess" .. screen.language, 9)
    local word = extra()
    check(not visible "ExtraWords/Light")
    swipe(word)
    run(2.5)
    check(visible "ExtraWords/Light", "the full bottle does not shine")
    look "full"
    swipe(word)
    run(1)
    look "repeated"
    tap "Bottle"
    run(1)
    look "prize"
    local before = coins()
    tap "ExtraWords.Take"
    local prize = coins() - before
    check(prize == 15)
    run(3)
    look "coins"
    tap "RewardScreen/CollectButton"
    runUntil(function() return not visible "BonusWordsDialogController" end, 4)
    run(1)
    check(text "Chip" == "0%", text "Chip")
    check(tonumber(text "CoinCounter") == before + prize, text "CoinCounter")

    -- The next bottle fills from level to level.
    reach(5)
    swipe(extra())
    run(2.5)
    check(text "Chip" == "10%", text "Chip")
end

-- The explanation never opens under a word that is being drawn; it comes afterwards.
beginOn(screens[1])
reach(4)
swipe(extra())
hold(wrong())
run(2.5)
check(text "Chip" == "10%" and not visible "ExtraWords.Tutorial")
release()
run(1)
check(visible "ExtraWords.Tutorial")

-- Nor does it cover the question which letter the crab shall open.
comeBack(30)
enterLevel()
swipe(extra())
run(0.5)
tap "Hint2Button"
run(2.5)
check(not visible "ExtraWords.Tutorial")
pick(words()[1], 1)
run(2)
check(visible "ExtraWords.Tutorial")
