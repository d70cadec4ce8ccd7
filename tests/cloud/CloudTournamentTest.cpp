#include "base/files/WholeFile.h"
#include "base/random/Random.h"
#include "base/text/Split.h"
#include "cloud/CloudTime.h"
#include "cloud/CoreFixture.h"
#include "cloud/tournament/Weeks.h"

#include <gmock/gmock.h>

class CloudTournamentTest : public CoreFixture
{
protected:
    TournamentSettingsSnapshot Settings() { return ReadRecord<TournamentSettingsSnapshot>(Stored(Root + "!Settings")); }
    std::string WeekFolder() { return Root + Settings().CurrentWeekId + "/"; }

    int Enter(const User& user, const std::string& path, const UserSnapshot& record = {.LeagueLast = "00_00"})
    {
        return Ask(user, "put", path, R"("body":)" + WriteRecord(record)).Status;
    }
    int Set(const User& user, const std::string& path, const std::string& field, const Json& value)
    {
        return Ask(user, "update", path, R"("fields":{")" + field + "\":" + value.Write() + "}").Status;
    }

    const std::string Root = "tree/Tournament/";
};
TEST_ON_BOTH_DATABASES(CloudTournamentTest);

TEST(CloudWeekTest, AWeekEndsOnTheFirstSundayEveningThatIsADayAway)
{
    const std::pair<DateTime, int> cases[] = {
        {{2026, 3, 2}, 8}, {{2026, 3, 7, 23}, 8}, {{2026, 3, 7, 23, 0, 1}, 15}, {{2026, 3, 8, 23, 30}, 15}};
    for (const auto& [opening, lastDay] : cases)
        EXPECT_EQ(
            FromUnixMilliseconds(Cloud::WeekAt({}, opening).Meta->WeekEndTimestamp), DateTime(2026, 3, lastDay, 23));

    // The server's clock was ahead for a moment.
    const Cloud::Week early = Cloud::WeekAt(Cloud::WeekAt({}, {2030, 1, 1}), {2026, 3, 2});
    EXPECT_EQ(early.Meta->WeekEndTimestamp, Cloud::WeekAt({}, {2026, 3, 2}).Meta->WeekEndTimestamp);
}

TEST(CloudWeekTest, AMistakeInTheInstalledRulesIsToldAtTheStart)
{
    const TemporaryFolder folder;
    std::filesystem::create_directory(folder.Path() / "cloud");
    for (const auto& [rules, words] :
         {std::pair{R"({"RoomCapacity":30 "IsEnabled":true})", "column 20"},
          {R"({"RoomCapacity":"30"})", "RoomCapacity/\"30\" is not a number"},
          {R"({"RoomCapacity":30,"IsEnabeld":true})", "no IsEnabeld"},
          {R"({"PercentToLeagueUp":0.2})", "\"RoomCapacity\" is below 2"},
          {R"({"RoomCapacity":30,"PercentToLeagueUp":20})", "not from 0 to 1"}})
    {
        WriteWholeFile(folder.Path() / "cloud/tournament.json", rules);
        EXPECT_THAT(
            [&] { PackagedCloudOptions(folder.Path()); },
            testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr(words)));
    }
}

TEST_P(CloudTournamentTest, APlayerWritesOnlyWhatIsHisAndOnlyInItsTime)
{
    EXPECT_EQ(Settings().CurrentWeekId, "w1_20260302");
    const User ann = Anonymous();
    const std::string week = WeekFolder();
    const std::string own = week + "Users/" + ann.Id;
    const std::string room = week + "Rooms/00_00/r1";
    for (const UserSnapshot& bad : std::initializer_list<UserSnapshot>{
             {.Score = 1, .LeagueLast = "00_00"},
             {.RoomId = "r1", .LeagueLast = "00_00"},
             {.LeagueLast = "00_00", .IsLeagueChangeProtected = true},
             {.Name = std::string(65, 'x'), .LeagueLast = "00_00"},
             {.LeagueLast = "08_00"},
             {.LeagueLast = "00_01"},
             {.LeagueLast = "../.."}})
        EXPECT_EQ(Enter(ann, own, bad), 403) << WriteRecord(bad);
    EXPECT_EQ(Ask(ann, "put", own, R"("body":{"LeagueLast":"00_00","Avatar":{"Hat":1}})").Status, 403);
    EXPECT_EQ(Enter(Anonymous(), own), 403);
    EXPECT_EQ(Enter(ann, Root + "w9_20270101/Users/" + ann.Id), 403);

    EXPECT_EQ(Enter(ann, own), 200);
    EXPECT_EQ(Ask(ann, "delete", own, "").Status, 200);
    EXPECT_EQ(Stored(room), R"({"Count":0,"Roster":{}})");
    EXPECT_EQ(Enter(ann, own), 200);
    EXPECT_EQ(Set(ann, own, "Score", 50), 200);
    EXPECT_EQ(Set(ann, own, "Score", 40), 200);
    EXPECT_EQ(Enter(ann, own), 200);
    EXPECT_EQ(ReadRecord<RoomSnapshot>(Stored(room)).Roster.At(ann.Id).Score, 40);
    for (const auto& [field, value] :
         {std::pair<const char*, Json>{"Score", -1},
          {"Score", int64_t(1) << 31},
          {"IsCompleted", true},
          {"RoomId", "r2"},
          {"IsLeagueChangeProtected", true},
          {"Name", std::string(65, 'x')},
          {"SearchId", std::string(129, 'x')}})
        EXPECT_EQ(Set(ann, own, field, value), 403) << field;
    EXPECT_EQ(Set(ann, room, "Count", 0), 403);
    EXPECT_EQ(Set(ann, week + "!Meta", "IsFinished", true), 403);
    EXPECT_EQ(Set(ann, Root + "!Settings", "_testDateOffsetHours", 1), 403);
    EXPECT_EQ(Ask(Anonymous(), "get", own, "").Status, 403);

    const auto recount = [&](const char* path, const std::string& key)
    { return *Begin({.Path = path, .Authorization = "Bearer " + key}); };
    EXPECT_EQ(recount("/recount?root=Tournament", ann.Token).Status, 403);
    EXPECT_EQ(recount("/recount?root=Other", "the key").Status, 404);
    EXPECT_EQ(recount("/recount/?root=Tournament", "the key").Body.At("finished"), true);
    EXPECT_EQ(recount("/recount?root=Tournament", "the key").Body.At("finished"), false);
    EXPECT_EQ(Set(ann, own, "Score", 60), 403);
    EXPECT_EQ(Ask(ann, "delete", own, "").Status, 403);
    EXPECT_EQ(Set(ann, own, "SearchId", "device"), 200);
    EXPECT_EQ(Set(ann, own, "IsCompleted", true), 200);
    EXPECT_EQ(Set(ann, own, "IsCompleted", false), 403);
    AdvanceTime(3600);
    EXPECT_EQ(Settings().CurrentWeekId, "w2_20260302");
}

TEST_P(CloudTournamentTest, InTestModePlayersMoveTheClock)
{
    Options.IsTestMode = true;
    Options.OperatorKey = "";
    Start();
    const User ann = Anonymous();
    EXPECT_EQ(Begin({.Path = "/recount?root=Tournament", .Authorization = "Bearer "})->Status, 403);
    EXPECT_EQ(Set(ann, Root + "!Settings", "RoomCapacity", 1), 403);
    EXPECT_EQ(Set(ann, WeekFolder() + "!Meta", "EndTime", 1), 403);
    EXPECT_EQ(Set(ann, WeekFolder() + "!Meta", "IsFinished", true), 200);
    EXPECT_EQ(Set(ann, Root + "!Settings", "_testDateOffsetHours", 2147483647), 403);
    EXPECT_EQ(Set(ann, Root + "!Settings", "_testDateOffsetHours", 7 * 24), 200);
    AdvanceTime(1);
    EXPECT_EQ(Settings().CurrentWeekId, "w2_20260309");
}

TEST_P(CloudTournamentTest, ANewWeekFollowsTheInstalledRules)
{
    const TemporaryFolder folder;
    if (GetParam() == "Sqlite")
        Options.OpenDatabase = [&] { return OpenSqlite(folder.Path() / "cloud.db"); };
    Start();
    const TournamentSettingsSnapshot first = Settings();
    Options.TournamentSettings = R"({"RoomCapacity":50})";
    Start();
    EXPECT_EQ(Settings(), first);
    AdvanceTime(8 * 86400);
    EXPECT_EQ(Settings().RoomCapacity, 50);
    EXPECT_EQ(Settings().PreviousWeekId, first.CurrentWeekId);
    Core.reset();
}

TEST_P(CloudTournamentTest, ADeviceKeepsItsPlaceThroughSignInAndSignOut)
{
    const User first = Anonymous();
    const std::string own = WeekFolder() + "Users/" + first.Id;
    Enter(first, own);
    const User account = Account("Ann");
    EXPECT_EQ(Set(account, own, "Score", 1), 403);
    Ask(account, "signIn", R"({"previous":")" + first.Token + "\"}");
    EXPECT_EQ(Set(first, own, "Score", 1), 401);
    EXPECT_EQ(Set(account, own, "Score", 2), 200);
    EXPECT_EQ(Set(UserOf(AskForAccount("Ann", "long enough", false)), own, "Score", 3), 200);

    // The device never received the first answer, so it asks again.
    Anonymous(account.Token);
    const User signedOut = Anonymous(account.Token);
    EXPECT_EQ(Set(signedOut, own, "Score", 4), 200);
    EXPECT_EQ(Ask(signedOut, "get", "users/" + account.Id, "").Status, 403);
    AdvanceTime(25 * 3600);
    EXPECT_EQ(Set(Anonymous(account.Token), own, "Score", 5), 403);
}

TEST_P(CloudTournamentTest, AHundredPlayersGoThroughEightWeeks)
{
    Random random(1);
    std::vector<User> players(100);
    std::ranges::generate(players, [&] { return Anonymous(); });
    for (int number = 1; number <= 8; ++number)
    {
        const TournamentSettingsSnapshot settings = Settings();
        ASSERT_TRUE(settings.CurrentWeekId.starts_with(Format("w{0}_", number)));
        const std::string week = WeekFolder();
        for (const User& player : players)
        {
            const std::string own = week + "Users/" + player.Id;
            EXPECT_EQ(Enter(player, own, {.LeagueLast = Format("0{0}_00", random.Range(0, 2))}), 200);
            EXPECT_EQ(Set(player, own, "Score", random.Range(0, 5000)), 200);
        }
        Now = FromUnixMilliseconds(ReadRecord<WeekMetaSnapshot>(Stored(week + "!Meta")).WeekEndTimestamp);
        EXPECT_EQ(Set(players[0], week + "Users/" + players[0].Id, "Score", 9999), 403);
        // In one of the weeks the server is down for a month.
        AdvanceTime(number == 4 ? 30 * 86400 : 0);
        EXPECT_TRUE(ReadRecord<WeekMetaSnapshot>(Stored(week + "!Meta")).IsFinished);
        AdvanceTime(3600);
        EXPECT_EQ(Settings().PreviousWeekId, settings.CurrentWeekId);
        EXPECT_NE(Stored(WeekFolder() + "!Meta"), "missing");
        EXPECT_EQ(Stored(Root + settings.PreviousWeekId + "/!Meta"), "missing");

        std::map<std::string, std::map<std::string, int>> scoresByRoom;
        for (const User& player : players)
        {
            const auto user = ReadRecord<UserSnapshot>(Stored(week + "Users/" + player.Id));
            scoresByRoom[user.LeagueLast + "/" + user.RoomId][player.Id] = user.Score;
        }
        EXPECT_LE(scoresByRoom.size(), 5u);
        for (const auto& [name, scores] : scoresByRoom)
        {
            const auto room = ReadRecord<RoomSnapshot>(Stored(week + "Rooms/" + name));
            EXPECT_LE(room.Count, 30);
            EXPECT_EQ(size_t(room.Count), scores.size());
            for (const auto& [id, entry] : room.Roster)
                EXPECT_EQ(entry.Score, scores.at(id));
        }
    }
}

TEST_P(CloudTournamentTest, WhereverTheWorkForAllIsCutOffNothingIsLostOrDoubled)
{
    std::vector<User> players(40);
    std::ranges::generate(players, [&] { return Anonymous(); });
    std::optional<int> transactionsLeft;
    Options.UtcNow = [&]
    {
        if (transactionsLeft && --*transactionsLeft < 0)
            throw std::runtime_error("killed");
        return Now;
    };
    Options.Log = [](const std::string&) {};
    bool isWhole = false;
    std::string past;
    for (int cut = 0; !isWhole; ++cut)
    {
        const std::string week = WeekFolder();
        for (size_t i = 0; i < players.size(); ++i)
        {
            EXPECT_EQ(Enter(players[i], week + "Users/" + players[i].Id), 200);
            EXPECT_EQ(Set(players[i], week + "Users/" + players[i].Id, "Score", int(i)), 200);
            Core->WriteDocument(
                "users/" + players[i].Id, Json::Parse(Format(
                                              R"({{"PlayerProgress":{{"Raiting":{{"IsParticipant":true,)"
                                              R"("RatingScore":{0},"Region":"German"}}}}}})",
                                              cut + int(i) + 1)));
        }
        Now = Now.AddDays(8);
        transactionsLeft = cut;
        try
        {
            Core->Tick();
        }
        catch (const std::runtime_error&)
        {
        }
        isWhole = *transactionsLeft > 0;
        transactionsLeft.reset();
        AdvanceTime(60);

        EXPECT_EQ(Root + Settings().PreviousWeekId + "/", week);
        int places = 0;
        for (int room = 1; room <= 2; ++room)
            places += ReadRecord<RoomSnapshot>(Stored(week + Format("Rooms/00_00/r{0}", room))).Count;
        EXPECT_EQ(places, 40);
        EXPECT_EQ(Stored(past + "Rooms/00_00/r1"), "missing");
        const Json list = *Core->ReadDocument("leaderboard/!all_time/rosters/German");
        EXPECT_EQ(list.At("Count"), 40);
        for (size_t i = 0; i < players.size(); ++i)
        {
            EXPECT_EQ(ReadRecord<UserSnapshot>(Stored(week + "Users/" + players[i].Id)).Score, int(i));
            EXPECT_EQ(Stored(past + "Users/" + players[i].Id), "missing");
            EXPECT_EQ(list.At("Roster").At(players[i].Id).At("Score"), cut + int(i) + 1);
        }
        past = week;
    }
}

TEST_P(CloudTournamentTest, LeaderboardsFollowSavesDeletionsAndTheMonth)
{
    const auto save =
        [&](const std::string& id, const char* score, int monthScore, const char* month, const char* region)
    {
        Core->WriteDocument(
            "users/" + id,
            Json::Parse(Format(
                R"({{"Profile":{{"Name":"{0}"}},"PlayerProgress":{{"Raiting":{{"IsParticipant":true,"RatingScore":{1},)"
                R"("RatingMonthScore":{2},"MonthCollection":"{3}","Region":"{4}"}}}}}})",
                std::string(70, 'n'), score, monthScore, month, region)));
    };
    const auto ranked = [&](const std::string& interval, const std::string& region)
    {
        const auto list = Core->ReadDocument("leaderboard/" + interval + "/rosters/" + region);
        return list ? Join(ReadRecord<OrderedMap<std::string, Json>>(list->At("Roster")).Keys(), " ") : "missing";
    };
    save("b", "10", 5, "2026_03", "German");
    save("a", "10", 0, "2026_03", "English");
    save("c", "20", 9, "2026_04", "../x");
    save("d", R"("many")", 9, "2026_03", "German");
    AdvanceTime(60);
    EXPECT_EQ(ranked("!all_time", "!global"), "c a b");
    EXPECT_EQ(ranked("!all_time", "English"), "a");
    EXPECT_EQ(ranked("2026_03", "German"), "b");
    EXPECT_EQ(ranked("2026_03", "English"), "missing");
    EXPECT_EQ(
        Core->ReadDocument("leaderboard/2026_03/rosters/!global")->At("Roster").At("b").At("Name").AsText().size(),
        64u);

    AdvanceTime(31 * 86400);
    EXPECT_EQ(ranked("2026_04", "!global"), "c");
    Core->WriteDocument("users/b", std::nullopt);
    for (int i = 0; i < 120; ++i)
        save(Format("z{0}", i), "1", 0, "", "");
    AdvanceTime(60);
    EXPECT_EQ(ranked("!all_time", "German"), "missing");
    // The empty roster leaves nothing behind, so that changing regions again and again does not fill the database.
    EXPECT_EQ(Ask(Anonymous(), "get", "leaderboard/!all_time/rosters/German", "").Body.At("revision").AsInt(), 0);
    EXPECT_EQ(ranked("2026_03", "German"), "missing");
    const Json world = *Core->ReadDocument("leaderboard/!all_time/rosters/!global");
    EXPECT_EQ(world.At("Count"), 122);
    EXPECT_EQ(world.At("Roster").Members().size(), 100u);
}
