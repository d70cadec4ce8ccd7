-- What a helper costs, and what happens without enough coins. No payment is ever lost.
require "way/hints"

stuckIn(60)
give{Hint_1 = 1, Hint_2 = 98, Hint_3 = 1}
check(text "Hint2Button" == "98")
give{Hint_2 = 1}
check(text "Hint2Button" == "99+")
picture "level.png"

-- Helpers from the bag are used before coins.
local before = coins()
check(help(1) == 1 and help(2) == 1 and help(3) == 3)
dismiss()
check(coins() >= before and items "Hint1" == 0 and items "Hint2" == 98 and items "Hint3" == 0)

stuckIn(60)
for number, price in ipairs{35, 70, 100} do
    check(text("Hint" .. number .. "Button") == tostring(price))
    before = coins()
    tap("Hint" .. number .. "Button")
    if number == 2 then run(0.1) pickFirst() end
    check(coins() == before - price)
    run(1)
end

-- A choice that is cancelled, or falls on an open letter, costs nothing. The back key does not close it.
before = coins()
local first = words()[1]
for _, cancel in ipairs{function() tap "CancelButton" end, function() tap "BlackScreen" end,
    function() pick(first, shown(first):find("[^_]")) end} do
    tap "Hint2Button"
    run(0.4)
    back()
    check(visible "ChooseScreen" and screen() == "level")
    cancel()
    run(0.4)
    check(not visible "ChooseScreen" and coins() == before)
end

-- Without enough coins there are coins for a video, the sea horse for a video, or the shop.
local poor = {saved = {_CoinsAmount = protected(0), _IsWelcomeGiftCollected = 1}}
stuckIn(60, poor)
before = coins()
local closed = closedLetters()
tap "Hint3Button"
for _, outcome in ipairs{"none", "closed", "watched"} do
    videos(outcome)
    run(3)
    check(coins() == before)
    tapSoon "NoMoneyToCoinsDialogController/VideoButton"
end
runUntil(function() return not visible "NoMoneyToCoinsDialogController" end, 40)
check(coins() == before + 35 and closedLetters() == closed)

setConfig("no_money_hint_behaviour_config", {no_coin_dialog_show = true, dialog_type = "Hint"})
run(3)
tap "Hint3Button"
tapSoon "NoMoneyToRewardedDialogController/VideoButton"
runUntil(function() return closedLetters() == closed - 1 end, 40)
dismiss()

for _, change in ipairs{
    function() setConfig("hint_usages_config", {Hint3 = {baseMode = "random"}}) end,
    function() setConfig("no_money_hint_behaviour_config", {no_coin_dialog_show = false}) end} do
    change()
    run(3)
    tap "Hint3Button"
    run(1)
    check(visible "StoreDialogController")
    dismiss()
end

-- If the game is killed while a helper flies, the player has paid and gets its letters.
stuckIn(60)
for number, letters in ipairs{1, 1, 3} do
    closed, before = closedLetters(), coins()
    local price = tonumber(text("Hint" .. number .. "Button"))
    for _, frames in ipairs(long() and {2, 10, 20, 30, 36, 37, 38, 39} or {2, 37}) do
        give{Coins = price}
        closed, before = closedLetters(), coins()
        tap("Hint" .. number .. "Button")
        if number == 2 then run(0.1) pickFirst() end
        for _ = 1, frames do frame() end
        reopen()
        check(closedLetters() == closed - letters and coins() >= before - price, number .. " after " .. frames)
        if closedLetters() < 7 then stuckIn(60) end
    end
end

-- Each helper alone can finish a level, once, even if the game is killed during its last flight.
for number = 1, 3 do
    stuckIn(26)
    give{["Hint_" .. number] = 50}
    while closedLetters() > (number == 3 and 3 or 1) do check(help(number) > 0) end
    keepMoments(long() and 1 or 20)
    help(number)
    local left = items("Hint" .. number)
    for moment in eachKill() do
        if items("Hint" .. number) == left then
            dismiss()
            if saved "_l_TotalLevelId_en" ~= protected(27) then play() end
            dismiss()
            check(saved "_l_TotalLevelId_en" == protected(27), number .. " at " .. moment)
        end
    end
end

-- A published price is shown on the buttons from the next level on, that of the crab only from the next start on.
stuckIn(60)
for number, helper in ipairs{"hint", "open_char_hint", "random_hint"} do
    remote("economy_coins_per_" .. helper, tostring(100 * number))
end
run(2)
for _, pick in ipairs{"70", "200"} do
    back()
    run(1)
    enterLevel()
    check(text "Hint1Button" == "100" and text "Hint2Button" == pick and text "Hint3Button" == "300", pick)
    restart()
end
