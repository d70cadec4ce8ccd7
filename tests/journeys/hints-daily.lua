-- In a daily level each helper alone gets to the end, and a hint that lands on a fish loses none of them.
require "way/daily"

local function begin()
    comeBack(60)
    toCalendar()
    startDay()
    give{Hint_1 = 90, Hint_2 = 90, Hint_3 = 90}
end

for number = 1, 3 do
    begin()
    while mode() == "daily" do
        local before = items("Hint" .. number)
        check(help(number) > 0 and items("Hint" .. number) == before - 1)
        run(1.5)
    end
    check(stars "2026-03-02" ~= nil)
end

-- Killed while the crab flies to a word with a fish, the player finds the same board.
begin()
keepMoments(long() and 1 or 30)
local carrier = fish()[1]
local closed, hidden = closedLetters(), shown(carrier):find "_"
tap "Hint2Button"
run(0.1)
pick(carrier, hidden)
run(2)
local fishes = #fish()
for moment = 1, moments() do
    returnTo(moment)
    awaitMenu()
    toCalendar()
    startDay()
    check(closedLetters() == closed - (90 - items "Hint2") and #fish() == fishes, "killed at " .. moment)
end
