-- A player who meets things on the letters.
require "way/veteran"

-- The levels completed before the first one with each of them.
firstWith = {StarWord = 13, RedStar = 23, Octopus = 29, TwoFishes = 36}

-- Comes back on a day on which no event begins, and opens that first level.
function meet(mechanic, options)
    options = options or {}
    options.date = options.date or "2026-03-04T10:00:00"
    comeBack(firstWith[mechanic], options)
    enterLevel()
    check(marks()[1] == mechanic, mechanic .. " is not on the board")
end

-- The row and letter of everything that lies on the board, as in "2.1 4.3".
function markedSlots()
    local slots = {}
    for _, place in ipairs(markPlaces()) do slots[#slots + 1] = place.row .. "." .. place.letter end
    return table.concat(slots, " ")
end

-- Comes back on a Friday, when the regatta begins. It ends on Sunday at 16:00.
function joinRegatta(options)
    options = options or {}
    options.date = "2026-03-06T10:00:00"
    comeBack(options.levels or 33, options)
    enterLevel()
end

-- Comes back to the closed game at this date.
function returnAt(date)
    frame()
    comeAgain(date)
    run(1.5)
end
