-- Several games on one clock and one cloud.
start{server = true, date = "2026-03-02T10:00:00"}
run(4)
local week = document("tree/Tournament/!Settings").CurrentWeek
check(week == "w1_20260302")

player("second", {language = "de"})
run(4)
earn(5)
local rich = coins()
player "first"
check(coins() == rich - 5, "the players share their coins")

-- Time passes for everybody, even while the current player's game is closed.
kill()
clock "2026-03-09T00:30:00"
run(1)
check(document("tree/Tournament/!Settings").PrevWeek == week)
restart()
player "second"
check(coins() == rich)

-- A player without a game is subject to all rules of the server.
check(request("Ann", "put", {path = "users/" .. userId "Ann", body = {a = 1}}).status == 200)
check(request("Bob", "get", {path = "users/" .. userId "Ann"}).error == "Denied")
check(document("users/" .. userId "Ann").a == 1)
setDocument("users/" .. userId "Ann", nil)
check(request("Ann", "get", {path = "users/" .. userId "Ann"}).body == nil)
check(#biStored "first_launch" == 2)

start()
run(1)
check(document "tree/Tournament/!Settings" == nil and #webRequests() == 0)
