-- The splash fills its bar, and a new player is in the first level at once, without a glimpse of the menu.
require "way/player"

for _, screen in ipairs(screens) do
    beginOn(screen)
    frame()
    check(visible "Splash")
    look "splash"
    runUntil(function()
        check(not visible "PlayButton", "the menu appeared during the first start")
        return not visible "Splash"
    end, 2)
    runUntil(function() return pcall(tap, "Wheel") end, 1)
    run(1)
    check(level() == 1 and utf8.len(letters()) == 3)
    check(coins() == 350)
    check(reported "new_install" == 1)
    check(saved "_ApplicationOpensCount" == 1)
    look "first-level"
end
