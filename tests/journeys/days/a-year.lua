-- A year of a player who never pays or watches videos. Memory use stays level, and the saved data grow only by months,
-- levels and words. Only a long run plays this.
require "way/days"
require "way/growth"

if not long() then return start{} end

local function dateOf(day)
    return os.date("%Y-%m-%dT10:00:00", os.time{year = 2026, month = 3, day = day, hour = 12})
end

-- No pictures: only the journeys of thirty days need them.
function picture() end

start{date = dateOf(1)}
ads{fill = {interstitial = 1, banner = 1}}
reach(1)
local sizes, held
for day = 1, 365 do
    -- The player does everything there is to do on every fifth day, and plays one level on the others.
    if day <= 3 or day % 5 == 0 then
        playDay(day <= 3 and 15 or 1, day % 15 ~= 0)
    else
        play()
        dismiss()
        playLevel()
    end
    comeAgainAt(dateOf(day + 1))
    if day == 60 then sizes, held = keptSizes(), memory() end
end
local growth = growthSince(sizes, {"^%./files/Levels", "^_DailyLevelMonthInfo"})
check(growth < 10000, "the saved data grows by " .. growth .. " bytes")
log("memory " .. held .. " MB on day 60, " .. memory() .. " MB at the end")
check(memory() < held + 10, "the memory grows from " .. held .. " to " .. memory() .. " MB")
