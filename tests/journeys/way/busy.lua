-- A member of a team for whom everything waits on one morning: calendar, chest, marathon, quest, a mate's request and
-- the tournament's prize.
require "way/teams"
require "way/tournament"
require "way/shop"
require "way/quests"

function prepareBusyDay()
    comeBack(34, {server = true, saved = {
        _TournamentIsTutorialShown = 1, _TournamentLeagueLast = 3, _IsTeamsTutorialDialogShown = 1,
        _Profile_UserProfile = '{"Name":"Annie"}', _IsQuestsUnlocked = 1, _IsDailyQuestsUnlocked = 1,
        _QuestsDialogTutorialShown = 1, _IsUseCheatedQuests = 1, _QuestsOnNextDayByCheating = '["d01"]'}})
    awaitState "Active"
    dismiss()
    signIn "Annie"
    placeTeam("Gulls", 2)
    go "TeamsButton"
    findTeam "Gulls"
    leaveScreen()

    comeAgain "2026-03-09T10:00:00"
    dismiss()
    play()
    tapSoon "StartButton"
    dismiss()
    marathonPoints(75)
    standAt({a03 = 1}, {a03 = 3})
    run(2)
    kill()
    local gulls = document "teams/Gulls"
    gulls.Chat, gulls.WeeklyHelp = {[chatKey(1)] = requestOf("m1", 0)}, nil
    gulls.Chat[chatKey(1)].HelpRequest.Time = "2026-03-10T09:00:00.0000000Z"
    setDocument("teams/Gulls", gulls)
    clock "2026-03-10T10:00:00"
end
