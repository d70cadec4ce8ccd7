-- The whole dive to 300 m by taps and swipes, waiting for energy. A short run skips the middle.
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

local function goods()
    return {Coins = coins(), Energy = energy(), Hint_1 = items "Hint1"}
end

-- Goes from the final screen to the next pack. What the bubbles show is paid once, and a chest adds coins of its own.
local function collect(number)
    local reward, expected, hasChest = depthReward(), goods(), false
    tapSoon "DiveFinalScreen/ContinueButton"
    runUntil(function() return visible("DiveDepth" .. number) end)
    local before = coins()
    expected.Energy = energy()
    for _, slot in ipairs(reward) do
        check(slot.type == "Nothing" or visible("DiveDepth" .. number .. "/Bubble" .. slot.type), slot.type)
        hasChest = hasChest or slot.type == "Chest"
        if expected[slot.type] then expected[slot.type] = expected[slot.type] + slot.count end
    end
    runUntil(function() return coins() > before end)
    for kind, amount in pairs(goods()) do check(amount == expected[kind], number .. " m: " .. kind) end
    awaitMark()
    local more = coins() - expected.Coins
    check(hasChest and more >= 15 and more <= 25 or more == 0, number .. " m: " .. more .. " coins more")
end

-- The marks form one unbroken row around the player's level.
local views
local function checkMap(number)
    local marks, first, count = diveMarks(), math.huge, 0
    for name in pairs(marks) do first, count = math.min(first, tonumber(name)), count + 1 end
    for level = first, first + count - 1 do
        local state = level <= number and "Passed" or level == number + 1 and "Current" or "Locked"
        check(marks[tostring(level)] == state, number .. " m: level " .. level)
    end
    check(depth() == number and first <= number and visible "Submarine" and visible("DiveDepth" .. number))
    if number == 60 then views = diveViews() end
    check(not views or diveViews() <= 2 * views)
end

local function playPack()
    for step = 1, 6 do
        local number = diveLevel()
        if screen() == "menu" then
            awaitEnergy()
            startDiveLevel()
        end
        local crossword = table.concat(words(), " ")
        check(not seen[crossword], "this crossword has come before: " .. crossword)
        seen[crossword] = true
        solveCrossword()
        check(visible "MapButton" == (number > 6 and step < 6))
        if step == 6 then
            collect(number)
            checkMap(number)
        elseif number > 6 and step % 2 == 0 then
            backToMap "MapButton"
        else
            awaitEnergy()
            tapSoon "DiveFinalScreen/ContinueButton"
            awaitCrossword()
        end
    end
end

repeat
    playPack()
    if not long() and depth() == 6 then
        diveTo(295)
        run(0.5)
        awaitMark()
    end
until depth() == 300

if views then log(("views of the map: %d at 60 m, %d at 300 m"):format(views, diveViews())) end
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

-- Nobody waits for energy any more.
check(energy() < 6 and text "NavBar/Dive" == "Dive", text "NavBar/Dive")
comeAgain "2026-05-01T10:00:00"
dismiss()
check(energy() == 6 and text "NavBar/Dive" == "Dive", text "NavBar/Dive")
