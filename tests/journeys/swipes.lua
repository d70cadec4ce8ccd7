-- The first levels are played with the finger alone, on every kind of screen.
for _, size in ipairs{"1080x1920", "1080x2520", "1440x1920"} do
    start{size = size}
    runUntil(function() return visible "Wheel" end, 20)
    run(2)
    picture("guided-" .. size .. ".png")
    check(level() == 1)
    local found = words()[1]
    swipe(found)
    check(#words() == 1)
    run(0.2)
    picture("flight-" .. size .. ".png")
    -- Faster than the letters, and once more the same word.
    swipe(found)
    check(#words() == 1)
end
solve()
runUntil(function() return level() == 2 end)
run(2)
picture "level-2.png"
solve()
runUntil(function() return level() == 3 end)
