-- Lost requests, lost answers and kills: nothing is paid or charged twice, and nothing that was stored goes unpaid.
require "way/teams"

startWith "Annie"
signIn "Annie"
go "TeamsButton"
local before = coins()
cloudFails("put", "lost")
found "Gulls"
run(12)
check(team() == "" and coins() == before and not document "teams/Gulls")

cloudFails("put", "unanswered")
tapSoon "CreateButton"
runUntil(function() return document "teams/Gulls" end)
kill()
comeToTeam()
check(team() == "Gulls" and coins() == before - 300 and not saved "_TeamPendingAction")

-- Whoever comes back on a slow line sees that the tap counts.
cloudDelay(20)
comeAgain()
dismiss()
go "TeamsButton"
check(visible "TeamsButton/WaitSign/Dots")
cloudDelay(0)
runUntil(function() return visible "ChatTab" end, 20)

-- A message that was not stored stays in the text field, unless it has arrived after all.
for _, case in ipairs{{"lost", "One", "One"}, {"unanswered", "Two", ""}} do
    cloudFails("put", case[1])
    say(case[2])
    runUntil(function() return toast():find "No connection" end, 12)
    go "MessageButton"
    check(text "MessageField" == case[3], case[1])
    back()
    run(3)
end
check(#chat() == 2 and lastLine() == "Two")
cloudFails("put", "lost")
say "Three"
go "MessageButton"
runUntil(function() return toast():find "No connection" end, 12)
fill("MessageField", "Four")
run(1)
check(text "MessageButton" == "Three", "an unsent message looks lost")
go "MessageButton"
check(text "MessageField" == "Three", "an unsent message was lost behind the next one")
back()
run(3)

-- A message that has arrived is not sent twice, even if the player sends it again before the chat shows it.
cloudFails("put", "unanswered")
cloudDelay(30)
say "Five"
runUntil(function() return toast():find "No connection" end, 25)
cloudDelay(0)
go "MessageButton"
check(text "MessageField" == "Five")
key "Enter"
run(35)
check(#chat() == 4 and lastLine() == "Five")

-- Nor when slow answers have set back what the game takes for the server's time.
cloudDelay(3)
say "Six"
cloudFails("put", "unanswered")
say "Seven"
runUntil(function() return toast():find "No connection" end, 25)
cloudDelay(0)
go "MessageButton"
check(text "MessageField" == "" and lastLine() == "Seven")
fill("MessageField", "Seven")
run(0.5)
check(#chat() == 7, "the player may write the same again")

-- Where nothing answers, a message does not wait behind one new name after the other.
leaveScreen()
cloudDelay(60)
for _, name in ipairs{"Anna", "Anne", "Annika"} do
    go "ProfileButton"
    fill("NameField", name)
    leaveScreen()
end
go "TeamsButton"
check(not visible "WaitSign/Dots", "the player waits for nothing")
say "Eight"
runUntil(function() return toast():find "No connection" end, 20)
cloudDelay(0)
run(10)

-- The game is killed in each of the frames that helping takes.
for frames = 0, 5 do
    change("Gulls", function(gulls)
        gulls.Members.m1 = {Name = "Mate"}
        gulls.Chat = {[chatKey(frames)] = requestOf("m1", 0)}
    end)
    before = coins()
    tapSoon "HelpButton"
    for _ = 1, frames do frame() end
    kill()
    comeToTeam()
    local helps = document("teams/Gulls").Chat[chatKey(frames)].HelpRequest.Current
    check(coins() == before + 2 * helps and not saved "_TeamPendingAction", "killed after " .. frames)
    check(frames < 5 or helps == 1)
    go "TeamsButton"
end

-- The game is killed in each of the frames that collecting takes.
for frames = 0, 5 do
    change("Gulls", function(gulls) gulls.Chat = {[chatKey(frames)] = requestOf(userId(), 5)} end)
    before = items "Hint1"
    tapSoon "WithdrawButton"
    for _ = 1, frames do frame() end
    kill()
    comeToTeam()
    local isCollected = not document("teams/Gulls").Chat[chatKey(frames)]
    check(items "Hint1" == before + (isCollected and 1 or 0) and not saved "_TeamPendingAction", "killed after " .. frames)
    check(frames < 5 or isCollected)
    go "TeamsButton"
end

-- A document with wrong types does not count as a removal, and is never overwritten.
local sound = document "teams/Gulls"
local broken = '{"Members":7,"TeamInfo":"none"}'
setDocument("teams/Gulls", broken)
run(1)
say "Anybody?"
check(team() == "Gulls" and document("teams/Gulls").Members == 7 and toast():find "No connection")
check(#exceptions() > 0)
sound.Chat, sound.WeeklyHelp = nil
setDocument("teams/Gulls", sound)
run(3)

-- If an edit is not stored, the player is told, and the form stays open.
go "MembersTab"
go "DetailsButton"
go "EditButton"
online(false)
go "SubmitButton"
runUntil(function() return toast():find "No connection" end, 12)
check(visible "TeamEditDialogController")
online(true)
leaveScreen()
go "TeamsButton"

-- Leaving does not count as a removal, even without an answer. Until it is known whether the player has left, no other
-- team is founded: the player would lead it without knowing.
earn(300)
go "MembersTab"
go "DetailsButton"
go "LeaveButton"
cloudFails("put", "unanswered")
go "YesButton"
run(7)
cloudDelay(3)
run(2)
found "Swifts"
run(10)
cloudDelay(0)
check(team() == "" and not visible "WarningDialogController" and not saved "_TeamPendingAction")
check(not document "teams/Swifts")

-- Neither does switching saving off. A team that cannot be read is not forgotten.
placeTeam("Terns", 2)
findTeam "Terns"
leaveScreen()
check(cloudSave(false))
check(team() == "" and saved "_TeamName" == "Terns")
signIn "Annie"
check(team() == "Terns" and saved "_TeamNeedToShowKickWarningDialog" ~= 1)
kill()
cloudUp(false)
comeToTeam()
go "TeamsButton"
runUntil(function() return visible "CheckInternetConnectionDialogController" end, 12)
dismiss()
cloudUp(true)
go "TeamsButton"
check(team() == "Terns" and visible "ChatTab")
leaveScreen()

-- A second device that restores is in the same team.
local me = userId()
newPlayer("Annie", {levels = 30})
runUntil(function() return team() == "Terns" end, 5)
check(userId() == me and not visible "WarningDialogController")

-- The game is killed in each of the frames that founding takes.
for frames = long() and 0 or 3, long() and 7 or 4 do
    startWith "Bobby"
    signIn "Bobby"
    go "TeamsButton"
    go "CreateTab"
    fill("TeamNameField", "Gulls")
    before = coins()
    tapSoon "CreateButton"
    for _ = 1, frames do frame() end
    kill()
    comeToTeam()
    local isFounded = document "teams/Gulls" ~= nil
    check(coins() == before - (isFounded and 300 or 0) and (team() == "Gulls") == isFounded, "killed after " .. frames)
end
