-- The splash fills its bar on every kind of screen, then the cove is there.
for size, locale in pairs{["1080x1920"] = "en", ["1080x2400"] = "de", ["1440x1920"] = "ru"} do
    start{size = size, language = locale, saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000}}
    run(0.1)
    check(visible "Splash")
    picture("splash-" .. locale .. ".png")
    runUntil(function() return not visible "Splash" end, 2)
    run(2)
    picture("cove-" .. locale .. ".png")
end

-- It also ends without a connection.
start{online = false}
runUntil(function() return not visible "Splash" end, 2)
