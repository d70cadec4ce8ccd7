-- A player is in one team, whichever device they join and leave on, and is never told by mistake that they were
-- removed.
require "way/teams"

startWith("Annie", {rating = 50})
signIn "Annie"
placeTeam("Gulls", 4)
placeTeam("Terns", 4)
player("tablet", {language = "en", saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000,
    _IsWelcomeGiftCollected = 1, _IsTeamsTutorialDialogShown = 1}})
run(4)
dismiss()
check(cloudSave("Annie account", "sand and salt"))
run(3)
dismiss()
teamDoes("join", "Gulls")
run(10)
pause()
player "first"
run(3)
dismiss()
check(team() == "Gulls")
teamDoes("leave", "")
run(8)
teamDoes("join", "Terns")
run(8)
player "tablet"
cloudDelay(0.2)
resume()
run(15)
cloudDelay(0)
dismiss()
check(team() == "Terns")
go "TeamsButton"
run(1)
check(not visible "WarningDialogController")
check(document("teams/Terns").Members[userId()] and not document("teams/Gulls").Members[userId()])
leaveScreen()

-- The tablet's clock is hours ahead, and the tablet is off while the player changes teams again.
deviceClock(5 * 3600)
teamDoes("leave", "")
run(8)
kill()
player "first"
for _, team in ipairs{"Gulls", "Terns"} do
    if team == "Terns" then teamDoes("leave", "") run(5) end
    teamDoes("join", team)
    run(5)
end
player "tablet"
restart()
run(8)
dismiss()
check(team() == "Terns")
deviceClock(0)

-- Another account on this device has no team, and is not told that it was removed. The first account is still in its
-- team afterwards.
check(cloudSave(false))
run(2)
check(cloudSave("Bob", "sand and salt"))
run(5)
dismiss()
check(team() == "")
go "TeamsButton"
run(1)
check(not visible "WarningDialogController")
leaveScreen()
check(cloudSave(false))
run(2)
check(cloudSave("Annie account", "sand and salt"))
run(5)
dismiss()
check(team() == "Terns")

-- Deleting the account also leaves the team, and another member becomes its leader.
change("Terns", function(terns) terns.TeamInfo.LeaderId = userId() end)
go "SettingsButton"
go "Dialog.Settings.DeleteAccount"
run(0.5)
fill("WordField", "delete")
local id = userId()
tapSoon "DeleteButton"
runUntil(function() return not running() end, 30)
check(not document("teams/Terns").Members[id] and document("teams/Terns").TeamInfo.LeaderId ~= id)
