-- Points from two devices, or whose answer was lost, are added up, and none counts twice.
require "way/tournament"
require "way/cloud"

competitor(0)
check(cloudSave("Ann", phrase))
run(2)
local path = "tree/Tournament/" .. currentWeek() .. "/Users/" .. saved "_TournamentUserId"
player("tablet", {server = true})
check(cloudSave("Ann", phrase))
-- The tablet takes part without ever opening the tournament.
awaitState "Active"
for turn, loss in ipairs{"unanswered", "lost", "unanswered", "lost"} do
    player(turn % 2 == 1 and "first" or "tablet")
    comeAgain()
    dismiss()
    awaitState "Active"
    run(2)
    local before = document(path).Score
    cloudFails("increment", loss)
    earnPoints()
    dismiss()
    if turn > 2 then comeAgain() awaitState "Active" end
    run(40)
    local points = document(path).Score - before
    check(points > 0 and points < 40 and tournament().score == document(path).Score, loss .. ": " .. points)
end

-- Points are earned without the cloud, while the other device earns more.
cloudUp(false)
dismiss()
enterLevel()
finishLevel()
local here = tournament().score - document(path).Score
local record = document(path)
record.Score = 300
setDocument(path, record)
cloudUp(true)
run(60)
check(here > 0 and document(path).Score == 300 + here)

-- Two accounts that were used on the same phone have a place each.
check(cloudSave(false))
run(3)
check(cloudSave("Bob", phrase))
run(5)
check("tree/Tournament/" .. currentWeek() .. "/Users/" .. saved "_TournamentUserId" ~= path)
