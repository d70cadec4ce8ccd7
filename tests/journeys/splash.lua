-- The splash fills its bar on every kind of screen.
for _, size in ipairs{"1080x1920", "1080x2400", "1440x1920"} do
    start{size = size}
    run(0.8)
    check(visible "Splash")
    picture("splash-" .. size .. ".png")
    run(1)
    check(text "Splash/Percent" == "100%")
end
