-- The weeks of the tournament: joining, scoring, one prize a week, weeks of absence, and no server.
require "way/tournament"

local function takePrize()
    local before = coins()
    tapSoon "PrizeButton"
    runUntil(function() return visible "RewardScreen" end, 5)
    dismiss()
    return coins() - before
end

local function comeBackAt(date)
    kill()
    clock(date)
    run(1)
    restart()
    awaitMenu()
    run(1)
    dismiss()
end

-- Without a server there are only trophies.
comeBack(35)
dismiss()
check(not visible "NavBar/Tournament" and not visible "NavBar/Leaderboard" and not visible "TournamentBadge")
tap "Rating"
run(0.8)
check(visible "RatingDialogController" and not visible "LeaderboardButton")
picture "rating.png"
dismiss()

-- The first visit explains the tournament and then joins it. If the server does not answer, the game waits for it.
comeBack(30, {server = true, saved = {_IsGameElementTutorialShown_Tournament_en = 1}})
kill()
cloudUp(false)
restart()
awaitMenu()
dismiss()
check(visible "TournamentBadge" and text("TournamentBadge"):find "Connecting", text "TournamentBadge")
toTab "Tournament"
check(text "StatePane/Message" == "Connecting")
online(false)
awaitState "NoInternet"
check(text "StatePane/Message" == "The tournament needs a connection.")
online(true)
cloudUp(true)
runUntil(function() return visible "TournamentTutorialDialogController" end, 60)
tapSoon "OkButton"
awaitState "Active"
check(tournament().place == 1 and tournament().league == 0 and visible "Row1/Name")
for i = 1, 9 do rival("rival" .. i, 1) end

online(false)
awaitState "NoInternet"
check(visible "StatePane")
online(true)
awaitState "Active"

-- The rivals see a new name at once, or as soon as the server is back.
toTab "Main"
for _, name in ipairs{"Marlow", "Marlowe"} do
    dismiss()
    tapSoon "ProfileButton"
    run(0.7)
    fill("NameField", name)
    run(0.5)
    cloudUp(true)
    awaitState "Active"
    run(0.5)
    local room = document("tree/Tournament/" .. currentWeek() .. "/Rooms/00_00/r1")
    check(room.Roster[userId()].Name == name, "the rivals do not see the new name")
    cloudUp(name ~= "Marlow")
    comeAgain()
end
awaitState "Active"
earnPoints()
local score = tournament().score
check(score > 1 and text "TournamentBadge/Place" == "#1", "points do not count")
dismiss()

-- The week ends while the page is open, and the prize is that of the last place.
comeBackAt "2026-03-08T22:50:00"
toTab "Tournament"
check(not visible "PrizeButton")
rival("late", 5000)
clock "2026-03-08T23:05:00"
awaitState "Finished"
run(0.5)
check(text "Row1/Name" == "late" and tournament().place == 2)
check(takePrize() == 60 and tournament().state == "ComingSoon")
toTab "Main"
check(table.concat(texts "TournamentBadge", ";"):find "Silver Star League", "the badge denies the new league")
clock "2026-03-09T00:05:00"
awaitState "Active"
check(tournament().week == "w2_20260309" and tournament().league == 1 and tournament().score == 0)

-- A prize waits for one week, and no longer.
comeBackAt "2026-03-17T10:00:00"
awaitState "Finished"
toTab "Tournament"
check(takePrize() == 70)
awaitState "Active"
check(tournament().league == 2 and tournament().week == currentWeek())
kill()
for _, date in ipairs{"2026-03-24T10:00:00", "2026-03-31T10:00:00"} do
    clock(date)
    run(1)
end
comeBackAt "2026-04-07T10:00:00"
awaitState "Active"
check(tournament().league == 2 and tournament().week == currentWeek())
toTab "Tournament"
fumble(60, 1)

-- An id that this server does not know is replaced.
competitor(0, {saved = {_TournamentUserId = "stranger"}})
check(document("tree/Tournament/" .. currentWeek() .. "/Users/" .. userId()))
