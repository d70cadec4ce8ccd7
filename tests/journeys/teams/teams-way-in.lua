-- The way to the teams: the lock, the tip, the offer to save, and the first visit.
require "way/cloud"
require "way/teams"

local function look(name)
    check(#faults() == 0, table.concat(faults(), "; "))
    if long() then picture(name) end
end

startWith("Annie", {levels = 22})
go "TeamsButton"
check(toast() == "Finish 30 levels to join a team" and visible "TeamsButton/Lock")
look "locked.png"
leaveScreen()

-- All other tips are shown first.
startWith "Annie"
for _ = 1, 3 do
    kill()
    comeToTeam()
end
save("_IsGameElementTutorialShown_Teams_en", 0)
save("_IsTeamsTutorialDialogShown", 0)
-- The player knows the tournament from another language, so it has no tip of its own.
save("_IsGameElementTutorialShown_Tournament_en", 0)
save("_TournamentIsTutorialShown", 1)
frame()
comeAgain()
run(2)
check(visible "TeamsButton/Card")
look "tip.png"
go "TeamsButton"
look "prompt.png"
go "SaveButton"
trySheet("Annie", phrase, "CreateAccountButton")
run(2)
check(visible "LayerNotificationDialog")
dismiss()
go "TeamsButton"
run(1)
check(visible "TeamsTutorialDialogController")
go "OkButton"
check(text "EmptyPane":find "no open teams")
-- A friend founds the first one meanwhile.
placeTeam("Terns", 1)
run(6)
check(text "TeamRow/Name" == "Terns")
found "Gulls"
look "founded.png"
run(2)
go "MessageButton"
write "Hello there"
run(0.2)
look "keyboard.png"
back()
run(0.3)
check(visible "ChatTab")
leaveScreen()

-- Who has joined before the tip had its turn is not told to join.
save("_IsGameElementTutorialShown_Teams_en", 0)
frame()
comeAgain()
run(2)
check(not visible "TeamsButton/Card")
