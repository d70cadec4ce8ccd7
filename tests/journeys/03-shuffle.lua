-- With four letters or more the player can shuffle them, and finds the words without the hand.
require "way/player"

for _, screen in ipairs(screens) do
    beginOn(screen)
    reach(2)
    check(visible "ShuffleButton" == (utf8.len(letters()) > 3))
    reach(3)
    check(visible "ShuffleButton")
    check(not visible "GuidingHand" and not visible "GuidingPath")
    look "button"
    tap "ShuffleButton"
    run(0.3)
    look "shuffling"
    run(1)
    look "shuffled"
    swipe(words()[1])
end

-- In Spanish the second level already has four letters, so the hand has to follow them.
beginOn{language = "es", size = "1080x1920"}
reach(2)
check(visible "GuidingHand")
tap "ShuffleButton"
run(0.1)
check(not visible "GuidingHand")
run(1)
check(visible "GuidingHand", "the hand has not come back after the shuffle")
look "hand"
