-- Whatever lies on a letter survives a change of language and screen size. A helper collects it just as a word does.
require "way/letters"

local function withCoins() return {saved = {_CoinsAmount = protected(5000)}} end

local function joinTrading()
    comeBack(33, {date = "2026-10-12T10:00:00", saved = withCoins().saved})
    dismiss()
    play()
    tapSoon "StartButton"
    run(2.5)
    dismiss()
end

-- The node, how the player meets it, and a count that shows whether it was collected.
local cases = {
    {"RedStar", function() meet("RedStar", withCoins()) end, function() return #reports "red_star_info" end},
    {"Octopus", function() meet("Octopus", withCoins()) end, function() return #reports "octopus_info" end},
    {"Fishes", function() meet("TwoFishes", withCoins()) end, function() return #reports "two_fishes_info" end},
    {"Buoy", function() joinRegatta(withCoins()) end, function() return regatta().score end},
    {"Keepsake", joinTrading, keepsakes},
}

for _, case in ipairs(cases) do
    local name, begin, got = table.unpack(case)
    begin()
    local slots, count = markedSlots(), #marks()
    check(count > 0 and got() == 0, name .. " is not on the board")
    for _, locale in ipairs{"de", "en"} do
        tapSoon "BackButton"
        run(1)
        language(locale)
        run(2)
        enterLevel()
    end
    resize "1536x2048"
    run(0.5)
    check(markedSlots() == slots and #nodes(name) == count, name .. ": " .. slots .. " is now " .. markedSlots())

    local place = markPlaces()[1]
    tapSoon "Hint2Button"
    run(0.5)
    pick(place.word, place.letter)
    run(5)
    check(got() == 1 and #nodes(name) == count - 1, name .. " has brought " .. got())
    finishLevel()
end
