-- Down to 300 m by taps and swipes, waiting for energy. A short run jumps over the middle.
require "way/dive"

onTheMap()
local seen, hours = {}, 0

local function awaitEnergy()
    if energy() > 0 then return end
    hours = hours + 2
    pause()
    clock(string.format("2026-03-%02dT%02d:00:00", 2 + (10 + hours) // 24, (10 + hours) % 24))
    resume()
    run(0.2)
    check(energy() >= 6)
end

local function playPack()
    for step = 1, 6 do
        local number = diveLevel()
        if screen() == "menu" then
            awaitEnergy()
            startDiveLevel()
        end
        local crossword = table.concat(words(), " ")
        check(not seen[crossword], "again: " .. crossword)
        seen[crossword] = true
        solveCrossword()
        check(visible "MapButton" == (number > 6 and step < 6))
        if step == 6 then
            local before = coins()
            tapSoon "DiveFinalScreen/ContinueButton"
            runUntil(function() return coins() > before end)
            check(depth() == number)
            awaitMark()
        elseif number > 6 and step % 2 == 0 then
            backToMap "MapButton"
        else
            awaitEnergy()
            tapSoon "DiveFinalScreen/ContinueButton"
            awaitCrossword()
        end
    end
    check(visible "Submarine" and visible("DiveDepth" .. depth()))
end

repeat
    playPack()
    if not long() and depth() == 6 then
        diveTo(295)
        run(0.5)
        awaitMark()
    end
until depth() == 300

run(1)
check(text "MaxDepth" == "300 m")
looker "en" "dive-end"
tapSoon "ActionButton"
run(1)
picture "dive-bottom.png"

restart()
awaitMenu()
dismiss()
toMap()
check(#dialogs() == 0 and depth() == 300)
pcall(tap, "DiveLevel300")
run(2)
check(screen() == "menu")
