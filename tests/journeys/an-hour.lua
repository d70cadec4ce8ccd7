-- An hour of play without a break: nothing piles up.
start{saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000}}
run(3)
play()
local before
for number = 1, 120 do
    -- Some look for more than the board asks for.
    local word = number % 3 == 0 and extra()
    if word then
        swipe(word)
        run(3)
        if visible "ExtraWords.Tutorial" then
            tap "BlackScreen"
            run(0.5)
        end
    end
    solve()
    local function hasBegun() return level() == number + 1 and #words() > 0 end
    runUntil(function() return visible "ContinueButton" or hasBegun() end, 9)
    if not hasBegun() then
        run(2)
        tap "ContinueButton"
        runUntil(hasBegun, 3)
    end
    run(18)
    if number == 20 then before = memory() end
end
check(memory() < before + 4, "the game grows from " .. before .. " to " .. memory() .. " MB")
