-- Coin stars, the red star, the octopus and the fishes, by swipe and by helper.
require "way/letters"

local function openLetters()
    local count = 0
    for _, word in ipairs(words()) do count = count + #shown(word):gsub("_", "") end
    return count
end

-- Stars cover a word, stay where they are, and pay a coin each.
meet "StarWord"
local word, slots = markPlaces()[1].word, markedSlots()
check(#marks() == #word)
reopen()
for _, name in ipairs{"de", "en"} do
    language(name)
    run(2)
    enterLevel()
end
resize "1536x2048"
run(0.2)
check(markedSlots() == slots and #nodes "CoinStar" == #word)
local before = coins()
swipe(word)
run(3)
check(coins() == before + #word and #marks() == 0 and #nodes "CoinStar" == 0)
check(text "GamePanel/CoinCounter" == tostring(coins()))
check(#reports "star_word_info" == 1)

-- The red star leaves a coin star in every other word; its tip comes once.
meet "RedStar"
check(saved "_IsTutorialShown_RedStar_en" == 1)
before = coins()
swipe(markPlaces()[1].word)
run(3)
local stars = #marks()
check(stars == #words() and marks()[1] == "StarWord" and #nodes "CoinStar" == stars)
swipe(words()[1])
run(3)
check(coins() == before + 1 and #reports "red_star_info" == 1 and #reports "star_word_info" == 0)
finishLevel()

-- The octopus moves on with every other word that is found. When caught, it opens all letters like the one it sits on.
meet "Octopus"
local home = markPlaces()[1]
check(home.letter == 1)
local function swipeAnother()
    swipe(words()[1] ~= home.word and words()[1] or words()[2])
    run(1.5)
end
swipeAnother()
reopen()
check(markedSlots() == home.row .. ".2")
local letter = home.word:sub(2, 2)
swipe(home.word)
run(3)
for _, other in ipairs(words()) do
    check(shown(other) == other:gsub("[^" .. letter .. "]", "_"), other .. " shows " .. shown(other))
end
finishLevel()

-- If it is not caught, it walks off the word.
meet "Octopus"
home = markPlaces()[1]
for _ = 1, #home.word do swipeAnother() end
check(#marks() == 0 and #nodes "Octopus" == 0)

-- A helper wakes the fishes, too.
meet("TwoFishes", {saved = {_CoinsAmount = protected(5000)}})
local fishes = markPlaces()[1]
tapSoon "Hint2Button"
run(0.5)
pick(fishes.word, fishes.letter)
run(5)
check(#marks() == 0 and openLetters() > 1 and #reports "two_fishes_info" == 1)
finishLevel()

-- If the player leaves while fishes or bubbles are on their way, the letters are open all the same, and the level can
-- be finished.
for _, case in ipairs{{"TwoFishes", "two_fishes_info"}, {"Octopus", "octopus_info"}, {"RedStar", "red_star_info"}} do
    local mechanic = case[1]
    meet(mechanic)
    local used = #reports(case[2])
    swipe(markPlaces()[1].word)
    runUntil(function() return #reports(case[2]) > used end, 3)
    local open, left = openLetters(), markedSlots()
    runUntil(function() return pcall(tap, "BackButton") end)
    run(1)
    enterLevel()
    check(openLetters() == open and markedSlots() == left, mechanic)
    finishLevel()
end

-- Killed at any frame of a word with stars, the player has or can still get each of its coins.
meet "StarWord"
word, before = markPlaces()[1].word, coins()
keepMoments(long() and 1 or 12)
swipe(word)
run(1.6)
for moment in eachKill() do
    enterLevel()
    check(coins() + #marks() == before + #word, "killed at moment " .. moment)
end

-- If the game is killed before the word has landed, octopus and fishes have still opened their letters.
for _, mechanic in ipairs{"Octopus", "TwoFishes"} do
    meet(mechanic)
    word = markPlaces()[1].word
    swipe(word)
    run(5)
    local brought = openLetters()
    check(brought > 0, mechanic .. " has brought nothing")
    meet(mechanic)
    swipe(word)
    frame()
    reopen()
    run(1)
    check(openLetters() == brought and #marks() == 0, mechanic .. " has lost its letters")
end

-- A fish can open the last letter of a level, which waits for it. If the game is killed on the way, the letter is still
-- open.
for _, isKilled in ipairs{false, true} do
    meet("TwoFishes", {saved = {_CoinsAmount = protected(5000)}})
    fishes = markPlaces()[1]
    local last = words()[fishes.row + 1]
    for _, other in ipairs(words()) do
        if other ~= last and other ~= fishes.word then
            swipe(other)
            run(1)
            dismiss()
        end
    end
    for position = 1, #last do
        if position ~= fishes.letter then
            tapSoon "Hint2Button"
            run(0.5)
            pick(last, position)
            run(1.5)
        end
    end
    swipe(fishes.word)
    runUntil(function() return visible "SwimmingFish" end)
    if isKilled then
        frame()
        reopen()
    end
    local completed = firstWith.TwoFishes + 1
    runUntil(function() return visible "FinalScreen" or level() > completed end)
    check(not visible "SwimmingFish" and saved "_l_TotalLevelId_en" == protected(completed))
end
