-- The three ways in which a video can end, as the journeys of other features use them.
require "way/ads"

start{}
run(6)
check(adReady "rewarded" and not adReady "interstitial")

videos "watched"
check(video "Store")
run(0.5)
counts(1, 1)
check(video "Store", "the next video is not ready at once")
run(0.5)
counts(2, 2)

videos "closed"
check(video "Store")
run(2.5)
counts(2, 3)

videos "none"
check(not video "Store")
counts(2, 4)
run(1)
check(visible "NotificationDialog")
run(30)

videos "watched"
check(video "RewardChestInTournamnet")
run(0.5)
counts(3, 5)
check(not video "None")
counts(3, 6)
check(adsShown "rewarded" == 4 and adsShown "interstitial" == 0 and adsShown "banner" == 0)
