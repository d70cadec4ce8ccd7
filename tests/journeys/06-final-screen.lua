-- From the fifth level on, each level ends with a celebration: the pack's picture grows, a fact waits to be read, and
-- the player decides when to go on. None of this needs a connection.
require "way/player"

for _, screen in ipairs(screens) do
    screen.online = false
    beginOn(screen)
    reach(5)
    for number = 5, 6 do
        solve()
        runUntil(function() return visible "ContinueButton" end, 6)
        run(2)
        dismiss()
        check(visible "FactCard" and visible "Rating")
        check(text("PackProgressText"):find(number), text "PackProgressText")
        look("level-" .. number)
        run(10)
        check(level() == number, "the next level has started by itself")
        check(saved("_BoardState" .. screen.language) == "")
        tap "ContinueButton"
        reach(number + 1)
    end

    -- The last level of the pack leads to a new shore.
    reach(10)
    solve()
    runUntil(function() return visible "PackProgressText" end, 6)
    run(1)
    look "pack-complete"
    runUntil(function() return visible "RewardScreen/CollectButton" end)
    run(1)
    look "first-chest"
    dismiss()
    look "next-pack"
    tap "ContinueButton"
    reach(11)
    look "new-shore"
end
