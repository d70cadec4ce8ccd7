-- Six levels by swipes alone, without a connection. The first ones show how it is done and go on by themselves.
start{language = "es", online = false}
runUntil(function() return visible "Wheel" end, 4)

-- From the last swipe of a level to the first touch of the next one.
local function waitForLevel(number)
    runUntil(function() return level() == number and pcall(tap, "Wheel") end, 5.5)
end

run(1)
check(visible "GuidingHand" and visible "GuidingPath")
swipe(words()[1])
run(1)
check(visible "GuidingHand", "the hand goes on to the next word")
solve()

waitForLevel(2)
run(1)
check(visible "GuidingHand" and visible "GuidingPath")
tap "ShuffleButton"
run(0.1)
check(not visible "GuidingHand")
run(1)
check(visible "GuidingHand", "the hand comes back to the shuffled letters")
solve()

waitForLevel(3)
run(1)
check(not visible "GuidingHand" and not visible "GuidingPath")
solve()

waitForLevel(4)
-- Who insists on a wrong word is told.
local wrong = letters():sub(1, 2)
swipe(wrong)
check(not visible "NotificationDialog")
swipe(wrong)
run(0.5)
check(visible "NotificationDialog")
solve()

waitForLevel(5)
for number = 5, 6 do
    solve()
    runUntil(function() return visible "ContinueButton" end, 6)
    run(10)
    check(level() == number, "the player decides when to go on")
    check(saved "_BoardStatees" == "")
    tap "ContinueButton"
    waitForLevel(number + 1)
end
