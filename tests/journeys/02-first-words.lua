-- A hand shows how the first words are made. Each flies to its place, and the next level comes by itself.
require "way/player"

for _, screen in ipairs(screens) do
    beginOn(screen)
    reach(1)
    check(visible "GuidingHand" and visible "GuidingPath")
    check(text "Statistics" ~= "", "no sentence says what to do")
    look "hand"
    -- A player who repeats a wrong word is told that it does not count. This takes the place of the sentence.
    swipe(wrong())
    run(1)
    check(visible "Statistics")
    swipe(wrong())
    run(1)
    check(visible "NotificationDialog" and not visible "Statistics")
    run(3)
    local found = words()[1]
    swipe(found)
    check(#words() == 1)
    run(0.2)
    look "flight"
    -- The same word again, while its letters are still flying.
    swipe(found)
    check(#words() == 1)
    run(1)
    check(visible "GuidingHand", "the hand does not show the next word")
    look "next-word"
    solve()
    runUntil(function() return visible "Cheer" end, 3)
    run(1)
    look "praise"

    runUntil(function() return level() == 2 and pcall(tap, "Wheel") end, 4)
    run(1)
    check(visible "GuidingHand" and visible "GuidingPath")
    look "level-2"
end
