-- What can go wrong around the tournament: a reset at the worst moment, a feature that opens late, the dive, and a
-- restored league.
require "way/tournament"
require "way/cloud"
require "way/dive"

-- Another device takes the prize while this page scrolls to it, and the next week resets the connection.
competitor(2)
local record = "tree/Tournament/" .. currentWeek() .. "/Users/" .. userId()
clock "2026-03-09T00:30:00"
awaitState "Finished"
dismiss()
toTab "Tournament"
local before, taken = coins(), document(record)
tapSoon "PrizeButton"
taken.IsCompleted = true
setDocument(record, taken)
runUntil(function() return tournament().state ~= "Finished" end, 0.4)
awaitState "Active"
run(2)
check(not locked() and coins() == before and tournament().league == 3)

-- The tournament is switched on while the game is already starting. Its page is filled all the same.
competitor(2)
publishGates{Tournament = false}
kill()
gates "9.0.1"
restart()
awaitMenu()
run(1)
dismiss()
toTab "Tournament"
awaitState "Active"
check(visible "Row1/Name")

-- The week ends during a level, so its points come too late. Then the badge says how long it is until the next
-- tournament.
toTab "Main"
tapSoon "PlayButton"
run(2)
dismiss()
clock "2026-03-08T23:05:00"
awaitState "Finished"
solve()
runUntil(function() return visible "FinalScreen/ContinueButton" end, 30)
run(2.5)
dismiss()
check(tournament().score == 0)
tapSoon "TournamentBadge"
run(1.2)
tapSoon "PrizeButton"
run(6)
dismiss()
tapSoon "TournamentBadge"
run(0.5)
check(text("NotificationDialog"):match "^Next tournament in 00:5%d:%d%d$", text "NotificationDialog")

-- Over a slow connection, page and badge say the same until it is known whether there is a prize.
competitor(1)
earnPoints()
dismiss()
clock "2026-03-08T23:05:00"
awaitState "Finished"
cloudDelay(9.5)
comeAgain()
dismiss()
toTab "Tournament"
runUntil(function() return text("StatePane/Message"):find "^The next week begins in 00:5" end, 60)
toTab "Main"
earnPoints()
dismiss()
tapSoon "TournamentBadge"
run(0.5)
check(text("NotificationDialog"):find "^Next tournament in 00:5", text "NotificationDialog")
cloudDelay(0)

-- The player is overtaken while the game is paused: the places are updated, and the tab shows it once. A player with a
-- hidden name is shown with four digits.
competitor(1)
pause()
rival("Finja", 500, 1)
resume()
runUntil(function() return tournament().place == 2 end, 5)
record = "tree/Tournament/" .. currentWeek() .. "/Rooms/01_00/" .. saved "_TournamentRoomId"
local room = document(record)
room.Roster[userId "Finja"].IsNameHidden = true
setDocument(record, room)
for _, isTold in ipairs{true, false} do
    kill()
    save("_TournamentLastSeenPlace", 1)
    restart()
    awaitState "Active"
    awaitMenu()
    dismiss()
    run(1)
    check(visible "NavBar/Tournament/Notification" == isTold)
end
toTab "Tournament"
check(text("Row1/Name"):match "^Player_%d%d%d%d$", text "Row1/Name")

-- Points from the dive count, too.
competitor(1)
toMap()
startDiveLevel()
solveCrossword()
run(3)
check(tournament().score > 0 and text "DiveFinalScreen/TournamentBadge/Place" == "#1")
picture "dive.png"

-- A restored save with a higher league moves the player to another room.
competitor(1)
check(cloudSave("Ann", phrase))
local account, copy = "users/" .. userId(), cloudCopy()
kill()
copy.Tournamnet.LeagueLast = 4
setDocument(account, copy)
player("second", {saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000, _l_TotalLevelId_en = protected(27),
    _TournamentIsTutorialShown = 1}})
awaitMenu()
dismiss()
check(cloudSave("Ann", phrase))
runUntil(function() return tournament().league == 4 end, 10)
check(document("tree/Tournament/" .. currentWeek() .. "/Users/" .. copy.Tournamnet.UserId).LeagueLast == "04_00")
dismiss()

-- A new device restores the save before it has a room, and finds the same place.
player("third", {})
check(cloudSave("Ann", phrase))
comeAgain()
dismiss()
toTab "Tournament"
dismiss()
awaitState "Active"
check(tournament().league == 4 and saved "_TournamentUserId" == copy.Tournamnet.UserId)

-- The operator begins another tournament: a running game switches over, and its points count there.
competitor(1)
remote("tournament_root_node_name", "SpringCup")
runUntil(function() return tournament().state ~= "Active" end, 5)
awaitState "Active"
exceptions()
earnPoints()
run(1)
record = "tree/SpringCup/" .. document("tree/SpringCup/!Settings").CurrentWeek .. "/Users/" .. userId()
check(tournament().score > 0 and document(record).Score == tournament().score)
