-- Nobody has to wait between levels: soon after the last word the player can go on, and the next level reacts at once.
-- The same is true in the tournament, where counting the points takes much longer, in the regatta, where the last buoy
-- flies first, and for dives, which cost energy.
require "way/dive"
require "way/tournament"

local function secondsUntil(isDone)
    local frames = 0
    while not isDone() and frames < 600 do
        frame()
        frames = frames + 1
    end
    return frames / 60
end

local function playQuickly()
    enterLevel()
    -- The first two levels each explain something at the end.
    for _ = 1, 2 do
        finishLevel()
        tapSoon "ContinueButton"
        run(1.5)
        dismiss()
    end

    local played = level()
    solve()
    local wait = secondsUntil(function() return pcall(tap, "ContinueButton") and locked() end)
    check(wait < 3.5, "seconds after the last word: " .. wait)
    wait = secondsUntil(function() return level() > played and not locked() end)
    check(wait < 0.6, "seconds after the tap: " .. wait)
    local left = #words()
    swipe(words()[1])
    check(#words() < left)
end

comeBack(30)
playQuickly()
competitor(3)
playQuickly()
comeBack(33, {date = "2026-03-07T10:00:00"})
playQuickly()

onTheMap()
tap "DiveLevel1"
local wait = secondsUntil(function() return mode() == "dive" and not locked() end)
check(wait < 1.2, "seconds until a dive begins: " .. wait)
