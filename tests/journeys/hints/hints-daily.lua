-- In a daily level, each helper alone can finish it, and opening a letter under a fish loses no fish.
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

-- The game is killed while the crab flies to a word with a fish: afterwards the board is the same.
begin()
keepMoments(long() and 1 or 30)
local carrier = fish()[1]
local closed, hidden = closedLetters(), shown(carrier):find "_"
tap "Hint2Button"
run(0.1)
pick(carrier, hidden)
run(2)
local fishes = #fish()
for moment in eachKill() do
    toCalendar()
    startDay()
    check(closedLetters() == closed - (90 - items "Hint2") and #fish() == fishes, "killed at " .. moment)
end

-- A badge gives way to a fish that has no other letter left.
comeBack(60, {saved = {_IsGameElementUnLock_SeaHorse_en = 1}})
setConfig("rv_cell_hint_config", {use_count_per_level = 1, unguessed_words_amount = 99})
setConfig("ruvuvovod_daily_level_config", {stars_by_fishes = {2, 4, 99}, min_count_fishes = 99, start_fishes = 1,
    max_words_count = 12})
setConfig("hint_cursor_mechanic_config", {TimeForShowCursor = 3})
run(3)
toCalendar()
startDay()
give{Hint_2 = 90}
runUntil(function() return visible "CellHint" end)
local marked = words()[1] == fish()[1] and words()[2] or words()[1]
for letter = 2, utf8.len(marked) do
    tapSoon "Hint2Button"
    run(0.1)
    pick(marked, letter)
    run(1)
end
while fish()[1] ~= marked do
    check(visible "CellHint")
    swipe(fish()[1])
    run(1.6)
end
check(not visible "CellHint" and shown(marked):find "^_")
