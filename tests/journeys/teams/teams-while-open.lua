-- What others do to a team while the player has one of its screens open.
require "way/teams"

startWith "Annie"
signIn "Annie"
placeTeam("Gulls", 4)
teamDoes("join", "Gulls")
run(1)
local me = userId()
local function makeLeader(member) change("Gulls", function(team) team.TeamInfo.LeaderId = member end) end
makeLeader(me)
go "TeamsButton"
go "MembersTab"

-- The list does not change while a member's menu is open.
check(text "Row3/Name" == "Mate 2")
go "Row3"
change("Gulls", function(team) team.Members.zz = {Name = "Newcomer", Glow = 5000} end)
run(1)
check(visible "RemoveButton" and text "Row3/Name" == "Mate 2")
tap "RemoveButton"
run(0.7)
picture "question.png"

-- Menu and question close when their member is gone.
change("Gulls", function(team) team.Members.m2 = nil end)
run(1)
check(not visible "YesButton" and not visible "RemoveButton" and text "Row1/Name" == "Newcomer")

-- What only the leader may do closes when somebody else becomes the leader.
go "Row1"
check(visible "RemoveButton")
makeLeader "m1"
run(1)
check(not visible "RemoveButton")
go "DetailsButton"
check(not visible "EditButton")
makeLeader(me)
go "EditButton"
go "CrestButton"
check(visible "TeamCrestEditDialogController")
makeLeader "m1"
run(1)
check(not visible "SubmitButton" and not visible "EditButton")

-- The player is removed while being asked whether to leave.
go "LeaveButton"
check(visible "YesButton")
change("Gulls", function(team) team.Members[me] = nil end)
run(2)
check(not visible "YesButton" and visible "WarningDialogController")

-- The team that was left stays closed for a day. A private one opens to the player whom it has just refused.
leaveScreen()
placeTeam("Terns", 2, {JoinType = 1})
go "TeamsButton"
go "FindTab"
fill("SearchField", "Gulls")
run(0.5)
check(toast():find "a day after leaving")
findTeam "Terns"
check(toast():find "ask its leader")
-- A server that sends nonsense in its place does not end the game.
setDocument("teams/Terns", {Members = {}})
run(1)
check(exceptions()[1]:find "this is no team")
placeTeam("Terns", 2, {JoinType = 0})
run(1)
go "TeamInfoDialogController/JoinButton"
check(team() == "Terns")

-- What the player reads in the chat stays where it is when the oldest lines go.
go "ChatTab"
change("Terns", function(terns)
    for i = 1, 30 do terns.Chat[chatKey(i)] = {MemberId = "m1", Type = 3, Message = "Line " .. i} end
end)
drag("ChatPage/List", "MessageButton")
run(3)
local read = texts "ChatPage/List"[2]
change("Terns", function(terns) terns.Chat[chatKey(1)], terns.Chat[chatKey(2)] = nil end)
run(1)
check(texts "ChatPage/List"[2] == read, read)

-- The player is removed while a message is on its way, which then fails.
cloudFails("put", "lost")
say "Hello"
change("Terns", function(terns) terns.Members[me] = nil end)
run(15)
check(visible "WarningDialogController")
