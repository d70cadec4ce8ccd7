-- The player's game goes with them from server to server. Each server keeps its own account, team and tournament.
require "way/teams"
require "way/tournament"
require "way/cloud"

local home, away = "https://cloud.example.org", "https://away.example.org"

local function moveTo(address)
    kill()
    joinServer(address)
    restart()
    awaitMenu()
    run(3)
    check(not visible "SignInSheet", "the player was asked for an account of another server")
    dismiss()
    run(3)
end

-- The account to which the server's operator counts the last report.
local function reportedAs()
    local reports = biStored()
    return reports[#reports].main_data.firestore_id
end

local function playLevel()
    enterLevel()
    finishLevel()
    comeAgain()
    dismiss()
    run(3)
end

startWith("Annie", {rating = 50})
toTab "Tournament"
dismiss()
toTab "Main"
signIn "Annie"
placeTeam("Gulls", 4)
teamDoes("join", "Gulls")
playLevel()
local atHome, points = userId(), tournament().score
check(team() == "Gulls" and points > 0 and cloudCopy().GeneralSettings.Levels.en == 32)

-- The team's help is collected, but its answer never arrives here.
change("Gulls", function(gulls) gulls.Chat = {[chatKey(1)] = requestOf(userId(), 5)} end)
go "TeamsButton"
local helpers = items "Hint1"
cloudFails("put", "unanswered")
tapSoon "WithdrawButton"
runUntil(function() return not document("teams/Gulls").Chat[chatKey(1)] end)

-- Another server knows nobody yet. It has a team of the same name, from which the player was never removed.
moveTo(away)
check(levelsPassed() == 32 and team() == "" and tournament().score == 0 and reportedAs() == "")
placeTeam("Gulls", 4)
signIn "Annie"
check(userId() ~= atHome and cloudCopy().GeneralSettings.Levels.en == 32)
go "TeamsButton"
check(not visible "WarningDialogController")
leaveScreen()
teamDoes("join", "Gulls")
run(3)

-- It disappears for a while. What is played meanwhile is in no account, and more than the copy at home.
cloudUp(false)
playLevel()
earn(1000)
run(0.1)
local rich = coins()
kill()
cloudUp(true)

moveTo(home)
check(userId() == atHome and reportedAs() == atHome and levelsPassed() == 33 and coins() == rich)
check(team() == "Gulls" and tournament().score == points and items "Hint1" == helpers + 1)
check(cloudCopy().GeneralSettings.Levels.en == 33 and cloudCopy().GeneralSettings.Coins == rich)

-- What the operator of one server has closed is open on another.
gates("9.0.0", {Tournament = false})
run(1)
moveTo(away)
check(userId() ~= atHome and team() == "Gulls" and cloudCopy().GeneralSettings.Coins == coins())
check(tournament().score == 10)

-- Without any server the game goes on as well.
moveTo ""
check(levelsPassed() == 33 and coins() == rich and team() == "")

-- Whoever only looks at another server loses nothing that their other device does at home meanwhile.
moveTo(home)
player("tablet", deviceAt(3))
toMenu()
signIn "Annie"
player "first"
moveTo(away)
player "tablet"
shells(60)
run(4)
player "first"
moveTo(home)
check(shells() == 60)

-- Another server answers in its place during a level. The player is told in the cove, once, and only if it is still
-- there.
for visit, isStill in ipairs{false, true, true} do
    enterLevel()
    foreignServer(true)
    run(2)
    check(not visible "CheckInternetConnectionDialogController")
    foreignServer(isStill)
    tapSoon "BackButton"
    run(2)
    check(visible "CheckInternetConnectionDialogController" == (visit == 2), "visit " .. visit)
end
