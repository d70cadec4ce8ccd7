-- The splash fills its bar on every kind of screen, then the game is there.
for _, size in ipairs{"1080x1920", "1080x2400", "1440x1920"} do
    start{size = size}
    run(0.1)
    check(visible "Splash")
    picture("splash-" .. size .. ".png")
    runUntil(function() return not visible "Splash" end, 2)
end

-- It also ends without a connection.
start{online = false}
runUntil(function() return not visible "Splash" end, 2)
