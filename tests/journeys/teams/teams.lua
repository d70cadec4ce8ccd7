-- By taps alone, a team is founded, joined and left, and its members talk, help and collect.
require "way/teams"

startWith("Annie", {rating = 50})
go "TeamsButton"
check(visible "LeaderboardFirestoreSyncDialogController", "the teams open without an account")
dismiss()
signIn "Annie"
online(false)
run(2)
go "TeamsButton"
check(visible "CheckInternetConnectionDialogController")
online(true)
dismiss()
run(2)

-- The list of teams, empty at first, shows the first one at the next visit.
go "TeamsButton"
check(visible "JoinPage/EmptyPane")
leaveScreen()
cloudUp(false)
go "TeamsButton"
check(text "JoinPage/EmptyPane" == "Teams need a connection. Please try again later.")
leaveScreen()
cloudUp(true)
placeTeam("Full", 30)
placeTeam("Secret", 2, {JoinType = 1})
placeTeam("Experts", 2, {MinLevel = 32})
run(5)
go "TeamsButton"
check(visible "JoinPage/TeamRow", "the list stays empty")
go "FindTab"
placeTeam("Late", 2)
run(5)
cloudDelay(1)
go "JoinTab"
check(not visible "JoinPage/TeamRow", "the list will change under the player's finger")
cloudDelay(0)
run(0.5)
check(#nodes "JoinPage/TeamRow" == 3, "the newest team is missing")
for name, message in pairs{Full = "is full", Secret = "ask its leader"} do
    findTeam(name)
    check(toast():find(message), name)
    back()
    run(0.6)
end
-- Many keyboards add a space after a word.
fill("SearchField", "Experts ")
run(0.3)
-- Annie has finished 31 levels, so her cove says "Level 32".
check(text "Qualification" == "After level 32" and not visible "TeamRow/JoinButton")

-- Each search reads the teams again: the first one came before this team existed.
fill("SearchField", "Gone")
run(0.3)
check(not visible "TeamRow/JoinButton")
placeTeam("Gone", 2)
fill("SearchField", "Gone")
run(0.3)
setDocument("teams/Gone", nil)
go "TeamRow/JoinButton"
go "TeamInfoDialogController/JoinButton"
check(visible "WarningDialogController")
back()
run(0.6)

local before = coins()
found "Full"
check(toast():find "already exists" and coins() == before)
go "CrestButton"
go "Shape/NextButton"
go "IconColor/NextButton"
go "SubmitButton"
go "MinLevel/MoreButton"
fill("DescriptionField", "We like tea")
found " Gulls "
local info = document("teams/Gulls").TeamInfo
check(team() == "Gulls" and coins() == before - 300 and lastLine() == "Team founded on 2 March 2026")
check(info.Crest.ShapeId == 1 and info.Crest.IconColorId == 1 and info.MinLevel == 10 and info.Description == "We like tea")
say "Hello"
tapSoon "RequestButton"
tapSoon "RequestButton"
run(1)
check(#chat() == 3 and text "RequestButton" == "4d 23h", "two quick taps have not posted exactly one request")

newPlayer("Bobby", {coins = 0, rating = 70})
go "TeamsButton"
found "Terns"
check(toast():find "Not enough coins" and team() == "")
findTeam "Gulls"
check(team() == "Gulls" and chat()[2].name == "Annie" and lastLine() == "Bobby has joined the team")
before = coins()
go "HelpButton"
run(2)
check(coins() == before + 2 and visible "CantHelpButton")
leaveScreen()

-- The team learns of a new name as soon as the server is back.
cloudUp(false)
go "ProfileButton"
fill("NameField", "Robert")
leaveScreen()
run(12)
cloudUp(true)
run(40)
check(document("teams/Gulls").Members[userId()].Name == "Robert", "the team does not know the new name")

-- The cove knows the team even if the connection comes late, and the team learns of new trophies without a visit.
cloudUp(false)
save("_ProgressRatingScore", 95)
frame()
comeAgain()
dismiss()
cloudUp(true)
run(40)
check(team() == "Gulls" and document("teams/Gulls").Members[userId()].Glow == 95, "the team is not read")
go "TeamsButton"

player "first"
change("Gulls", function(gulls)
    for _, entry in pairs(gulls.Chat) do
        if entry.Type == 2 then entry.HelpRequest.Current = 5 end
    end
    for i = 1, 4 do gulls.Members["m" .. i] = {Name = "Mate " .. i, Glow = i} end
end)
local gains = reported "teams_help_with_a_request"
go "WithdrawButton"
run(3)
check(#chat() == 3 and reported "teams_help_with_a_request" == gains + 1)

-- Help in coins waits for the player even when friends no longer see the request, whatever the pause between two
-- requests.
local me = userId()
remote("teams_config", {version = "9.0", config = {max_team_level = 5000, help_request_reset_time_min = 1,
    teammate_max_exclud_count = 3, help_request_lifetime_hours = 120, chat_messages_max_count = 200,
    max_members_count = 30, help_request_item_type = "Coins", help_request_item_count = 7, help_coins_count = 2}})
clock "2026-03-02T11:00:00"
change("Gulls", function(gulls) gulls.Chat[chatKey(1)] = requestOf(me, 5) end)
before = coins()
go "WithdrawButton"
run(3)
check(coins() == before + 7 and #chat() == 3, coins() - before)

go "MembersTab"
check(text "Row1/Name" == "Robert")

-- A cancelled edit is never published.
go "DetailsButton"
go "EditButton"
go "JoinType/MoreButton"
back()
run(0.6)
go "EditButton"
fill("DescriptionField", "And coffee")
fill("MinLevel/Field", "2500")
go "SubmitButton"
info = document("teams/Gulls").TeamInfo
check(info.MinLevel == 2500 and info.Description == "And coffee" and info.JoinType == 0 and text "TeamInfoDialogController/Description" == "And coffee")
back()
run(0.6)

-- The leader may remove three members a day.
for _, row in ipairs{"Row3", "Row3", "Row1"} do
    go(row)
    go "RemoveButton"
    go "YesButton"
end
go "Row2"
go "RemoveButton"
check(toast():find "any more today" and document("teams/Gulls").TeamInfo.MembersCount == 3)
go "MemberMenu"
player "Bobby"
check(team() == "" and visible "WarningDialogController")
leaveScreen()

-- The leader joins another team, and the best of the other members becomes the leader.
player "first"
placeTeam("Terns", 3)
findTeam "Terns"
go "YesButton"
check(team() == "Terns" and document("teams/Gulls").TeamInfo.LeaderId == "m2" and not visible "WarningDialogController")

-- The same happens when the leader simply leaves.
change("Terns", function(terns) terns.TeamInfo.LeaderId = me end)
for _, button in ipairs{"MembersTab", "DetailsButton", "LeaveButton", "YesButton"} do go(button) end
check(team() == "" and document("teams/Terns").TeamInfo.LeaderId == "m3")
teamDoes("join", "Terns")
run(1)

-- When the last member leaves, the team is deleted.
change("Terns", function(terns) terns.Members, terns.TeamInfo.LeaderId = {[me] = terns.Members[me]}, me end)
go "MembersTab"
go "DetailsButton"
go "LeaveButton"
go "YesButton"
check(team() == "" and not document "teams/Terns" and not visible "WarningDialogController")
leaveScreen()
