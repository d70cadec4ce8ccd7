-- Whoever plays many levels a day waits for none of them: soon after the last word the next level can be chosen, and at
-- once it takes a finger. So it is in the tournament, where the points are counted much longer.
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
    -- Each of the first two explains something at its end.
    for _ = 1, 2 do
        finishLevel()
        tapSoon "ContinueButton"
        run(1.5)
        dismiss()
    end

    local played = level()
    solve()
    local wait = secondsUntil(function() return pcall(tap, "ContinueButton") and locked() end)
    check(wait < 3.5, "after the last word " .. wait)
    wait = secondsUntil(function() return level() > played and not locked() end)
    check(wait < 0.6, "after the tap " .. wait)
    local left = #words()
    swipe(words()[1])
    check(#words() < left)
end

comeBack(30)
playQuickly()
competitor(3)
playQuickly()
