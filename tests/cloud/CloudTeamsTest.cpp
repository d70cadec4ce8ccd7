#include "base/text/Split.h"
#include "cloud/CoreFixture.h"
#include "cloud/teams/TeamRecords.h"

// Ann leads, Bob and Cat are members, Dan is a stranger. The chat has a message from Bob and a request for help from
// Cat.
class CloudTeamsTest : public CoreFixture
{
protected:
    void PrepareTeam()
    {
        Core->Publish(
            "teams_config",
            R"({"config":{"max_members_count":4,"chat_messages_max_count":3,"help_request_lifetime_hours":120}})");
        for (const char* name : {"Ann", "Bob", "Cat", "Dan"})
            Users[name] = Account(name);
        Team.TeamInfo = TeamInfo{.CreatorId = Id("Ann"), .LeaderId = Id("Ann")};
        for (const char* name : {"Ann", "Bob", "Cat"})
            Team.Members[Id(name)] = {name};
        MessageKey = Say(Team, "Bob", "Hello", -7200);
        HelpRequestKey = AskForHelp(Team, "Cat", -3600);
        Team.WeeklyHelp["w1-2026"][Id("Bob")] = 4;
        Team.WeeklyHelp[TeamWeekKey(Now)][Id("Ann")] = 1;
    }

    std::string Id(const std::string& name) { return Users.at(name).Id; }

    std::string Say(TeamRecord& team, const std::string& name, const std::string& text, int seconds = 0, int type = 3)
    {
        const std::string key = Format("{0}:{1}", (Now + TimeSpan::FromSeconds(seconds)).Ticks(), NewGuid());
        team.Chat[key] = {Id(name), type, text};
        return key;
    }
    void Tell(TeamRecord& team, const std::string& name, const std::string& text)
    {
        Say(team, name, "Teams.Screen.Tab.System.Message" + text, 0, 1);
    }
    std::string AskForHelp(TeamRecord& team, const std::string& name, int seconds = 0)
    {
        const std::string key = Say(team, name, "", seconds, 2);
        team.Chat[key].HelpRequest = {0, 5, Now + TimeSpan::FromSeconds(seconds)};
        return key;
    }
    void Help(TeamRecord& team, const std::string& name)
    {
        ++team.Chat[HelpRequestKey].HelpRequest.Current;
        team.Chat[HelpRequestKey].HelpRequest.Helpers.push_back(Id(name));
        team.Chat[HelpRequestKey].Message = "Thanks";
        ++team.WeeklyHelp[TeamWeekKey(Now)][Id(name)];
    }

    static std::string Counted(TeamRecord team)
    {
        team.TeamInfo->MembersCount = int(team.Members.Count());
        return WriteRecord(team);
    }
    int Write(
        const std::string& name, const char* operation, const std::string& body, const std::string& path = "teams/T")
    {
        const std::string revision = Ask(Users[name], "get", path, "").Body.At("revision").Write();
        return Ask(Users[name], operation, path, R"("revision":)" + revision + R"(,"body":)" + body).Status;
    }

    std::map<std::string, User> Users;
    TeamRecord Team;
    std::string MessageKey;
    std::string HelpRequestKey;
};
TEST_ON_BOTH_DATABASES(CloudTeamsTest);

TEST_P(CloudTeamsTest, EveryDifferenceNeedsItsRule)
{
    PrepareTeam();
    using T = TeamRecord&;
    const auto unchanged = [](T) {};
    std::string later;
    const struct
    {
        const char* What;
        const char* Writer;
        bool IsAllowed;
        std::function<void(T)> Change;
        std::function<void(T)> Before = [](T) {};
    } cases[] = {
        {"writes back", "Bob", true, [](T t) { t.Rnd = 5, t.CanJoin = true; }},
        {"a stranger writes back", "Dan", false, unchanged},
        {"joins", "Dan", true, [&](T t) { t.Members[Id("Dan")] = {"Dan"}, Tell(t, "Dan", "1|Dan"); }},
        {"joins as another", "Dan", false, [&](T t) { t.Members[Id("Dan")] = {"Dan"}, Tell(t, "Dan", "1|Bob"); }},
        {"joins a private team", "Dan", false, [&](T t) { t.Members[Id("Dan")]; },
         [](T t) { t.TeamInfo->JoinType = 1; }},
        {"joins a full team", "Dan", false, [&](T t) { t.Members[Id("Dan")]; }, [](T t) { t.Members["fourth"]; }},
        {"joins with a long name", "Dan", false, [&](T t) { t.Members[Id("Dan")] = {std::string(65, 'x')}; }},
        {"adds another", "Ann", false, [&](T t) { t.Members[Id("Dan")]; }},
        {"changes his entry", "Bob", true, [&](T t) { t.Members[Id("Bob")].LastHelpRequestTimeUTC = Now; }},
        {"changes another's entry", "Ann", false, [&](T t) { t.Members[Id("Bob")].Glow = 1; }},
        {"leaves with his request", "Cat", true,
         [&](T t) { t.Members.Remove(Id("Cat")), t.Chat.Remove(HelpRequestKey); }},
        {"removes a member", "Ann", true,
         [&](T t) { t.Members.Remove(Id("Cat")), t.Chat.Remove(HelpRequestKey), Tell(t, "Ann", "2|Cat"); }},
        {"removes without leading", "Bob", false, [&](T t) { t.Members.Remove(Id("Cat")); }},
        {"leads and leaves", "Ann", true,
         [&](T t)
         {
             t.Members.Remove(Id("Ann")), t.TeamInfo->LeaderId = Id("Bob");
             Tell(t, "Ann", "3|Ann"), Tell(t, "Ann", "4|Bob");
         }},
        {"leaves without a leader", "Ann", false, [&](T t) { t.Members.Remove(Id("Ann")); }},
        {"hands over and stays", "Ann", false, [&](T t) { t.TeamInfo->LeaderId = Id("Bob"); }},
        {"takes the lead", "Bob", false, [&](T t) { t.TeamInfo->LeaderId = Id("Bob"); }},
        {"changes the creator", "Ann", false, [&](T t) { t.TeamInfo->CreatorId = Id("Bob"); }},
        {"edits", "Ann", true, [](T t) { t.TeamInfo->Description = "Ahoy", t.TeamInfo->Crest.IconId = 3; }},
        {"edits without leading", "Bob", false, [](T t) { t.TeamInfo->MinLevel = 9; }},
        {"an unknown join type", "Ann", false, [](T t) { t.TeamInfo->JoinType = 2; }},
        {"a long description", "Ann", false, [](T t) { t.TeamInfo->Description.assign(71, 'x'); }},
        {"keeps a long description", "Ann", true, unchanged, [](T t) { t.TeamInfo->Description.assign(71, 'x'); }},
        {"talks", "Bob", true, [&](T t) { Say(t, "Bob", std::string(200, 'x'), 290), AskForHelp(t, "Bob"); }},
        {"talks too long", "Bob", false, [&](T t) { Say(t, "Bob", std::string(199, 'x') + "😀"); }},
        {"talks three times", "Bob", false, [&](T t) { Say(t, "Bob", "a"), Say(t, "Bob", "b"), Say(t, "Bob", "c"); }},
        {"talks for another", "Bob", false, [&](T t) { Say(t, "Ann", "I resign"); }},
        {"talks in the future", "Bob", false, [&](T t) { Say(t, "Bob", "Last", 310); }},
        {"a key of his own", "Bob", false, [&](T t) { t.Chat["z"] = {Id("Bob"), 3}; }},
        {"an unknown type", "Bob", false, [&](T t) { Say(t, "Bob", "", 0, 4); }},
        {"says that another has left", "Bob", false, [&](T t) { Tell(t, "Bob", "3|Ann"); }},
        {"says that he has left", "Bob", false, [&](T t) { Tell(t, "Bob", "3|Bob"); }},
        {"names another leader", "Bob", false, [&](T t) { Tell(t, "Bob", "4|Bob"); }},
        {"founds again", "Ann", false, [&](T t) { Tell(t, "Ann", "5|03/02/2026"); }},
        {"leaves under a new name", "Cat", true, [&](T t) { t.Members.Remove(Id("Cat")), Tell(t, "Cat", "3|Kitty"); }},
        {"leaves as another", "Cat", false, [&](T t) { t.Members.Remove(Id("Cat")), Tell(t, "Cat", "3|Bob"); }},
        {"removes one and names another", "Ann", false,
         [&](T t) { t.Members.Remove(Id("Cat")), Tell(t, "Ann", "2|Bob"); }},
        {"an unknown system text", "Bob", false, [&](T t) { Say(t, "Bob", "Level.Title|1", 0, 1); }},
        {"a request that is full", "Bob", false, [&](T t) { t.Chat[AskForHelp(t, "Bob")].HelpRequest.Current = 5; }},
        {"rewrites his line", "Bob", false, [&](T t) { t.Chat[MessageKey].Message = "Bye"; }},
        {"helps", "Bob", true, [&](T t) { Help(t, "Bob"); }},
        {"helps again", "Bob", false, [&](T t) { Help(t, "Bob"); }, [&](T t) { Help(t, "Bob"); }},
        {"helps himself", "Cat", false, [&](T t) { Help(t, "Cat"); }},
        {"helps a full request", "Bob", true, [&](T t) { Help(t, "Bob"); },
         [&](T t) { t.Chat[HelpRequestKey].HelpRequest.Current = 5; }},
        {"counts without helping", "Ann", false, [&](T t) { ++t.WeeklyHelp[TeamWeekKey(Now)][Id("Ann")]; }},
        {"lowers another's count", "Bob", false, [&](T t) { t.WeeklyHelp[TeamWeekKey(Now)][Id("Ann")] = 0; }},
        {"helps what he cleans up", "Bob", true, [&](T t) { Help(t, "Bob"), t.Chat.Remove(HelpRequestKey); },
         [&](T t) { t.Chat[HelpRequestKey].HelpRequest.Time = Now.AddHours(-121); }},
        {"removes another's request", "Bob", false, [&](T t) { t.Chat.Remove(HelpRequestKey); }},
        {"removes a line", "Bob", false, [&](T t) { t.Chat.Remove(MessageKey); }},
        {"pushes the oldest out", "Ann", true,
         [&](T t) { Say(t, "Ann", "a"), Say(t, "Ann", "b"), t.Chat.Remove(MessageKey); }},
        {"pushes a line out but not the given help before it", "Ann", true,
         [&](T t) { Say(t, "Ann", "a"), Say(t, "Ann", "b"), t.Chat.Remove(later); }, [&](T t)
         { t.Chat.Remove(MessageKey), t.Chat[HelpRequestKey].HelpRequest.Current = 5, later = Say(t, "Bob", "", -9); }},
        {"pushes another out", "Ann", false,
         [&](T t) { Say(t, "Ann", "a"), Say(t, "Ann", "b"), t.Chat.Remove(HelpRequestKey); }},
        {"drops an old week", "Bob", true, [](T t) { t.WeeklyHelp.Remove("w1-2026"); }},
        {"drops this week", "Bob", false, [&](T t) { t.WeeklyHelp.Remove(TeamWeekKey(Now)); }},
    };
    for (const auto& [what, writer, isAllowed, change, before] : cases)
    {
        TeamRecord team = Team;
        before(team);
        const std::string old = Counted(team);
        Core->WriteDocument("teams/T", Json::Parse(old));
        change(team);
        EXPECT_EQ(Write(writer, "put", Counted(team)), isAllowed ? 200 : 403) << what;
        EXPECT_EQ(Stored("teams/T"), isAllowed ? Counted(team) : old) << what;
    }
}

TEST_P(CloudTeamsTest, ATeamKeepsItsFormFromFoundingToDeletion)
{
    PrepareTeam();
    const std::string alone = Format(
        R"({{"TeamInfo":{{"MembersCount":1,"CreatorId":"{0}","LeaderId":"{0}","MinLevel":null}},"Members":{{"{0}":{{}}}}}})",
        Id("Ann"));
    EXPECT_EQ(Write("Ann", "put", Counted(Team)), 403);
    EXPECT_EQ(Write("Bob", "put", alone), 403);
    for (const auto& [from, to] :
         {std::pair{"null", R"("7")"}, {"null", "1.5"}, {"MinLevel", "Motto"}, {":1,", ":2,"}, {"{}", R"({"Name":7})"}})
        EXPECT_EQ(Write("Ann", "put", Replace(alone, from, to)), 403) << to;
    EXPECT_EQ(Ask(Users["Ann"], "put", "teams/T", R"("body":)" + alone).Status, 403);
    EXPECT_EQ(Ask(Anonymous(), "put", "teams/T", R"("revision":0,"body":)" + alone).Status, 403);

    EXPECT_EQ(Write("Ann", "put", alone), 200);
    EXPECT_EQ(Ask(Users["Bob"], "put", "teams/T", R"("revision":0,"body":{})").Status, 409);
    EXPECT_EQ(Write("Ann", "put", WriteRecord(ReadRecord<TeamRecord>(alone))), 200);
    EXPECT_EQ(Ask(Users["Ann"], "update", "teams/T", R"("revision":1,"fields":{})").Status, 403);
    EXPECT_EQ(Write("Bob", "delete", "{}"), 403);
    EXPECT_EQ(Write("Ann", "delete", "{}"), 200);
    Core->WriteDocument("teams/T", Json::Parse(Counted(Team)));
    EXPECT_EQ(Write("Ann", "delete", "{}"), 403);
}

TEST_P(CloudTeamsTest, TheRosterPrefersRoomLifeAndCompanyAndNobodyFillsIt)
{
    PrepareTeam();
    const auto store = [&](const std::string& path, int members, int joinType = 0)
    {
        Core->WriteDocument(path, Json::Parse(WriteRecord(TeamRecord{.TeamInfo = TeamInfo{"", 7, joinType, members}})));
    };
    const auto listed = [&]
    {
        AdvanceTime(9);
        return Join(
            ReadRecord<OrderedMap<std::string, TeamsRosterInfo>>(Core->ReadDocument("teams/!roster")->At("List"))
                .Keys(),
            " ");
    };
    store("teams/silent", 3);
    AdvanceTime(8 * 86400);
    store("teams/full", 4);
    store("teams/lonely", 1);
    store("teams/lively", 2);
    store("teams/private", 1, 1);
    store("teams_test/test", 1);
    EXPECT_EQ(listed(), "lively lonely silent full");
    Core->WriteDocument("teams/lively", std::nullopt);
    EXPECT_EQ(listed(), "lonely silent full");

    for (int i = 0; i < 220; ++i)
        store(Format(i < 20 ? "teams/honest{0}" : "teams/flood{0}", i), 2);
    EXPECT_NE(listed().find("honest"), std::string::npos);
}
