-- An hour of random input with everything unlocked: nothing throws, and neither memory nor saved data keep growing. A
-- short run takes a minute.
require "way/busy"
require "way/growth"

prepareBusyDay()
restart()
awaitMenu()
videos "watched"

-- A move takes some 0.4 seconds.
local rounds, moves = long() and 60 or 2, long() and 160 or 75
local sizes, least = nil, {}
for round = 1, rounds do
    fumble(moves, round)
    for _, message in ipairs(exceptions()) do check(false, "round " .. round .. ": " .. message) end
    if round == rounds // 2 then sizes = keptSizes() end
    -- An open screen takes more memory than a slow leak, so the lowest value of each half is compared.
    local half = round <= rounds // 2 and 1 or 2
    least[half] = math.min(least[half] or math.huge, memory())
end
-- A language that is chosen for the first time brings its levels.
local growth = growthSince(sizes, {"^%./files/Levels"})
check(not long() or growth < 20000, "the saved data grows by " .. growth .. " bytes")
check(not long() or least[2] < least[1] + 10, "the memory grows from " .. least[1] .. " to " .. least[2] .. " MB")
kill()
