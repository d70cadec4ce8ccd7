-- The language is changed, or a copy arrives from the cloud, during a crossword, a trip or a reward. Each language
-- keeps its own dive and board, and nothing is paid twice.
require "way/dive"

local places = {
    level = function() swipe(words()[1]) run(0.2) end,
    trip = function()
        solveCrossword()
        tapSoon "DiveFinalScreen/ContinueButton"
        runUntil(function() return screen() == "menu" end)
        run(0.9)
        check(items "Hint2" == 0)
    end,
    reward = function()
        solveCrossword()
        tapSoon "DiveFinalScreen/ContinueButton"
        runUntil(function() return items "Hint2" > 0 end)
        run(0.3)
    end,
}

local function settle()
    run(2)
    dismiss()
    tab "Dive"
    run(0.5)
    awaitMark()
end

-- Each function returns the player's new level, or nothing if it stays the same.
local changes = {
    {"language", function()
        language "de"
        settle()
        check(diveLevel() == 1 and diveMarks()["1"] == "Current")
        language "en"
    end},
    {"behind", function() restoreDive(diveSnapshot(2, 5)) end},
    {"further", function() restoreDive(diveSnapshot(20, 5)) return 20 end},
    {"beyond", function() restoreDive(diveSnapshot(4000, 5)) return 300 end},
}

for p, place in ipairs{"level", "trip", "reward"} do
    for c, change in ipairs(changes) do
        if long() or c == 1 or c == p + 1 then
            local case = change[1] .. " in " .. place
            local options = beforeReward(6, '[{"type":"Hint_2","count":3},{"type":"Chest","count":1}]')
            options.saved._l_TotalLevelId_de = protected(21)
            onTheMap(options)
            startDiveLevel()
            local first, left = words()[1], #words()
            places[place]()
            local moved = change[2]()
            settle()

            local number = moved or (place == "level" and 6 or 7)
            local isPaid = place == "reward" or (place == "trip" and not moved)
            check(diveLevel() == number and diveMarks()[tostring(number)] == "Current", case)
            check(items "Hint2" == (isPaid and 3 or 0) and (saved "_DepthSecrets_OwedChestsen" or 0) == 0, case)

            local before = energy()
            startDiveLevel()
            if number == 6 then
                check(energy() == before and shown(first) == first and #words() < left, case)
            else
                check(energy() == before - 1 and not shown(words()[1]):find "[^_]", case)
            end
        end
    end
end

-- The bag that appears for a reward can be opened. Its report names the place.
onTheMap(beforeReward(6, '[{"type":"Hint_2","count":3}]'))
startDiveLevel()
places.reward()
tapSoon "HideableInventoryButton"
check(reports("click_hint_storage")[1].place == "depth_secrets")
dismiss()
