-- In a crossword, each helper alone can finish it, and the badge for a video opens its own cell.
require "way/hints"
require "way/dive"

for number = 1, 3 do
    onTheMap{saved = {_IsGameElementTutorialShown_Jellyfish_en = 1}}
    startDiveLevel()
    give{["Hint_" .. number] = 90}
    while mode() == "dive" do
        local before = items("Hint" .. number)
        check(help(number) > 0 and items("Hint" .. number) == before - 1)
        run(0.3)
    end
    check(diveLevel() == 2)
end

onTheMap{saved = {_IsGameElementUnLock_SeaHorse_en = 1}}
videos "watched"
startDiveLevel()
while #words() > 2 do swipe(words()[1]) run(1) end
dismiss()
runUntil(function() return visible "CellHint/HintHand" end, 70)
run(1)
picture "badge.png"
local closed = closedLetters()
tap "CellHint"
run(2)
dismiss()
check(closedLetters() < closed and not visible "CellHint")
