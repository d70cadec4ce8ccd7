-- After level 14 an introduction leads to today's level, which ends in the calendar. Helpers make fish move, and catch
-- them.
require "way/daily"

comeBack(13, {date = "2026-03-18T23:50:00", saved = {
    _IsGameElementTutorialShown_Aquarium_en = 1, _IsGameElementTutorialShown_Crab_en = 1}})
enterLevel()
solve()
runUntil(function()
    if not visible "RuvuvovodTutorialDialogController" then pcall(tap, "CollectButton") end
    return visible "RuvuvovodTutorialDialogController"
end, 30)
run(1)
back()
run(1)
check(not visible "RuvuvovodTutorialDialogController/Close", "the first page can be closed")
tapSoon "ActionButton"
run(0.5)
tapSoon "ActionButton"
runUntil(function() return visible "CharacterTutorial" end)
check(mode() == "daily" and #fish() == 2 and caught() == 0)
local tip = text "CharacterTutorial"
check(tip:find(fish()[1]:upper(), 1, true) or tip:find(fish()[2]:upper(), 1, true), tip)
dismiss()
for _, word in ipairs(fish()) do check(shown(word):sub(1, 2) == word:sub(1, 1) .. "_", "first letter not open") end

-- The crab opens a word letter by letter. The fish moves on within the word, and is caught with the last letter.
give{Hint_2 = 10}
local word = fish()[1]
for letter = 2, #word do
    check(caught() == 0 and fish()[1] == word)
    tapSoon "Hint2Button"
    run(0.3)
    pick(word, letter)
    run(1.5)
end
check(caught() == 1 and #fish() == 2)

-- Board and fish are still the same when the player comes back.
local carriers = table.concat(fish(), " ")
back()
run(1)
restart()
awaitMenu()
toCalendar()
startDay()
check(caught() == 1 and table.concat(fish(), " ") == carriers)

-- The third star opens a letter of every word for free. At midnight the level still belongs to its own day.
while caught() < 5 do swipe(fish()[1]) run(1) end
local left, money = {}, coins()
for _, other in ipairs(words()) do left[other] = shown(other) end
swipe(fish()[1])
run(2)
check(caught() == 6 and #fish() == 0 and coins() == money)
for _, other in ipairs(words()) do check(shown(other) ~= left[other], other .. " got no letter") end
clock "2026-03-19T00:00:10"
catchAll()
check(stars "2026-03-18" == 3 and stars "2026-03-19" == nil)
leaveFinalScreen()
run(5)
check(text "MonthStars" == "3" and visible "DayDone")
runUntil(function() return visible "CursorView" end, 8)
tap "Day19"
run(0.5)
check(not visible "CursorView" and visible "DayFree")
