#include "app/developer/benchmark/TeamCosts.h"

#include "app/developer/benchmark/Measures.h"
#include "app/journeys/JourneyWorld.h"
#include "engine/app/GameWindow.h"
#include "engine/controls/ScrollView.h"
#include "engine/journeys/GeneralJourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/TeamsDialogController.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "game/tournament/leaderboard/LeaderboardRosterDocument.h"
#include "game/tournament/leaderboard/LeaderboardRosterView.h"
#include "kit/dialogs/DialogsManager.h"

namespace
{
constexpr int MeasuredTeamEntries = 200;

Json MakeLongRoster()
{
    TeamsRosterDocument roster;
    for (int i = 0; i < MeasuredTeamEntries; ++i)
        roster.List.Add("Keepers " + std::to_string(i), {{i % 6, i % 10, i % 8, i % 7, i % 12}, i % 30});
    return Json::Parse(WriteRecord(roster));
}

Json MakeTeamWithChat(const std::string& memberId, int lines)
{
    TeamRecord team{.TeamInfo = TeamInfo{.MembersCount = 1, .LeaderId = memberId}, .Members = {{memberId, {"Finja"}}}};
    for (int i = 0; i < lines; ++i)
        team.Chat.Add(
            std::to_string(1000 + i), {memberId, int(TeamChatMessageType::Message),
                                       "Good morning, keepers! Who is in for round " + std::to_string(i)});
    return Json::Parse(WriteRecord(team));
}
}

void MeasureTeams()
{
    JourneyWorld world;
    world.Reset(Json::Parse(R"({"server":true})"));
    JourneyFunctions functions;
    AddGeneralJourneyFunctions(functions, {});
    world.AddJourneyFunctions(functions);
    JourneyPlayer player(world);
    player.Start({.Size = {1080, 1920}});
    const auto call = [&](const std::string& function, std::vector<Json> arguments)
    { functions.All().at(function)(player.Services(), arguments); };
    const auto measure = [&](const char* name, const std::function<void(float part)>& step)
    {
        constexpr int frames = 60;
        FrameTimes times;
        for (int i = 0; i < frames; ++i)
        {
            const double start = ProcessorSeconds();
            step(float(i) / frames);
            player.RunFrame();
            times.Add((ProcessorSeconds() - start) * 1000);
        }
        times.PrintSummary(name);
    };
    player.Run(6);
    call("cloudSave", {"Finja", "sand and salt"});
    call("setDocument", {TeamsConsts::RosterPath, MakeLongRoster()});
    player.Services().Get<TeamsPlayerSettings>().IsTeamsTutorialDialogShown = true;

    const GameWindow window(player.Game());
    Node& screen = player.Services().Get<DialogsManager>().ShowDialog<TeamsDialogController>().GetNode();
    measure("a roster of 200 teams opens", [](float) {});
    auto& list = *screen.FindNode("JoinPage")->FindInSubtree<ScrollView>();
    measure("  and scrolls", [&](float part) { list.SetVerticalPosition(1 - part / 10); });

    auto& teams = player.Services().Get<FirestoreTeamsController>();
    call("setDocument", {"teams/Keepers", MakeTeamWithChat(teams.CurrentMemberId(), MeasuredTeamEntries)});
    teams.Sync("Keepers");
    measure("a chat of 200 entries opens", [](float) {});
    call("setDocument", {"teams/Keepers", MakeTeamWithChat(teams.CurrentMemberId(), MeasuredTeamEntries + 1)});
    measure("  and gets a line", [](float) {});

    // Created outside its tab, because the leaderboard's tab may be switched off by configuration.
    screen.FindNode("Screen")->SetActive(false);
    auto& leaders = screen.GetScene().Create<LeaderboardRosterView>(screen);
    LeaderboardRosterDocument best;
    for (int i = 0; i < 100; ++i)
        best.Roster.Add(std::to_string(i), {"Sailor " + std::to_string(i), 9000 - i, {i % 12}});
    leaders.FillRoster(best, "", 0, true);
    measure(
        "a list of 100 leaders scrolls",
        [&](float part) { leaders.Find<ScrollView>()->SetVerticalPosition(1 - part / 5); });
}
