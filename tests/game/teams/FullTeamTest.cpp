#include "app/journeys/JourneyWorld.h"
#include "base/files/WholeFile.h"
#include "cloud/ServerProcess.h"
#include "engine/app/App.h"
#include "engine/frame/Wait.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/account/AccountJourneyFunctions.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "kit/player/PlayerSettings.h"
#include "services/cloud/transports/ServerCloudTransport.h"
#include "services/web/CurlHttpClient.h"

#include <gtest/gtest.h>
#include <list>
#include <set>
#include <thread>

namespace
{
using RealClock = std::chrono::steady_clock;

// A device that uses a real server. Its frames can be slowed down, so that the answers arrive in time.
class RealServerWorld : public JourneyWorld
{
public:
    RealServerWorld(JourneyWorld* first, const std::string& address)
        : JourneyWorld(first),
          _server(ServerAddress::Parse(address), _http, Hardware())
    {
    }

    std::chrono::milliseconds ShortestFrame{0};

    void OnFrame() override
    {
        std::this_thread::sleep_until(_lastFrame + ShortestFrame);
        _lastFrame = RealClock::now();
    }

private:
    void BindCloudTransport(App& app) override
    {
        app.Services().BindInstance<ServerCloudTransport, CloudTransport>(_server);
    }

    CurlHttpClient _http;
    ServerCloudTransport _server;
    RealClock::time_point _lastFrame;
};

// Plays a whole game, and repeats every operation that has failed.
class Teammate : public Object
{
public:
    Teammate(Teammate* first, const std::string& address)
        : World(first ? &first->World : nullptr, address),
          Player(World, first ? &first->Player : nullptr)
    {
        Player.Start({});
    }
    ~Teammate() override { Retire(); }

    RealServerWorld World;
    JourneyPlayer Player;
    Task<> Work = Task<>::From();
    std::chrono::duration<double> LongestWait{0};
    // The requests for help that this player has tried to answer.
    std::set<std::string> AttemptedRequests;

    template <class T>
    T& Get() const
    {
        return Player.Services().Get<T>();
    }
    FirestoreTeamsController& Teams() const { return Get<FirestoreTeamsController>(); }
    int Coins() const { return Get<PlayerSettings>().CoinsCount; }
    int AttemptedRequestsCount() const { return int(AttemptedRequests.size()); }
    int SeaHorses() const { return Get<InventoryController>().GetItemAmount(ItemType::Hint1); }

    void SignIn(const std::string& name)
    {
        JourneyFunctions functions;
        AddAccountJourneyFunctions(functions);
        Player.MakeCurrent();
        EXPECT_TRUE(functions.All().at("cloudSave")(Player.Services(), {name}).AsBool());
    }

    Task<> Join()
    {
        while (!Teams().HasTeam())
        {
            if (!co_await Teams().Join("Gulls") && Teams().LastFailure() == TeamFailure::Full)
                co_return;
            co_await Wait::RealSeconds(0.2);
        }
    }

    Task<> TakePart(int lines)
    {
        for (int line = 0; line < lines; ++line)
        {
            const auto start = RealClock::now();
            co_await Say(std::to_string(line));
            LongestWait = std::max<std::chrono::duration<double>>(LongestWait, RealClock::now() - start);
        }
        while (!HasAsked(Teams().CurrentTeamMember()) || !IsAllCollected() ||
               Get<TeamsPlayerSettings>().PendingAction.IsStored())
        {
            co_await DoNextFavour();
            co_await Wait::RealSeconds(0.1);
        }
    }

private:
    static bool HasAsked(const TeamMember& member) { return member.LastHelpRequestTimeUTC.Utc.Year() > 1; }

    bool IsAllCollected() const
    {
        return std::ranges::all_of(Teams().Team().Members, [](const auto& one) { return HasAsked(one.second); }) &&
               std::ranges::none_of(Teams().Team().Chat, [](const auto& one) { return one.second.IsHelpRequest(); });
    }

    Task<> Say(std::string line)
    {
        const std::string id = NewGuid();
        while (!co_await Teams().AddChatMessage(TeamChatMessageType::Message, line, id))
            co_await Wait::RealSeconds(0.3);
    }

    Task<bool> DoNextFavour()
    {
        if (!HasAsked(Teams().CurrentTeamMember()))
            return Teams().AddChatMessage(TeamChatMessageType::HelpRequest, "");
        const std::string me = Teams().CurrentMemberId();
        for (const auto& [key, message] : Teams().Team().Chat)
        {
            const bool isFull = message.HelpRequest.IsRequestComplete();
            if (message.IsHelpRequest() && message.MemberId == me && isFull)
                return Teams().WithdrawHelp(key);
            if (message.IsHelpRequest() && message.MemberId != me && !isFull && !HasHelped(message, me))
            {
                AttemptedRequests.insert(key);
                return Teams().DoHelp(key);
            }
        }
        return Task<bool>::From(false);
    }
};

// The parameter says whether the server is killed in between. A long run plays the 30 members of a real team.
class FullTeamTest : public testing::TestWithParam<bool>
{
protected:
    ~FullTeamTest() override
    {
        while (!Players.empty())
        {
            Players.front().Player.MakeCurrent();
            Players.pop_back();
        }
    }

    void StartServer(int port)
    {
        Server.reset();
        Server.emplace(std::vector<std::string>{
            "--listen", "127.0.0.1:" + std::to_string(port), "--plain", "--data", Folder.Path()});
    }

    void PublishRulesWithoutCleanUp()
    {
        WriteWholeFile(
            Folder.Path() / "teams.json",
            R"({"version":"9.0","config":{"help_request_reset_time_min":7200,"help_request_item_type":"Hint_1",)"
            R"("help_request_item_count":1,"help_coins_count":2,"max_members_count":)" +
                std::to_string(Size) + "}}");
        EXPECT_EQ(
            ServerProcess({"--data", Folder.Path(), "--set", "teams_config", Folder.Path() / "teams.json"}).End(0), 0);
    }

    bool PlayUntil(const std::function<bool()>& isDone)
    {
        const auto end = RealClock::now() + std::chrono::seconds(Size * 30);
        while (!isDone() && RealClock::now() < end)
            Players.front().Player.RunFrame();
        return isDone();
    }

    void BeginForAll(const std::function<Task<>(Teammate&)>& work)
    {
        for (Teammate& one : Players)
        {
            one.Player.MakeCurrent();
            one.Work = work(one);
        }
    }

    bool FinishWork()
    {
        return PlayUntil([this] { return std::ranges::all_of(Players, [](auto& one) { return one.Work.IsEnded(); }); });
    }

    int Sum(int (Teammate::*figure)() const) const
    {
        int sum = 0;
        for (const Teammate& one : Players)
            sum += (one.*figure)();
        return sum;
    }

    const int Size = std::getenv("TESSARINE_LONG") ? 30 : 6;
    const int Lines = Size == 30 ? 20 : 3;
    TemporaryFolder Folder;
    std::optional<ServerProcess> Server;
    std::list<Teammate> Players;
};
}

TEST_P(FullTeamTest, NothingIsLostOrPaidTwiceOnARealServer)
{
    StartServer(0);
    PublishRulesWithoutCleanUp();
    const int port = Server->Port();
    for (int i = 0; i <= Size; ++i)
        Players.emplace_back(i == 0 ? nullptr : &Players.front(), "http://127.0.0.1:" + std::to_string(port));
    Teammate& founder = Players.front();
    founder.World.ShortestFrame = std::chrono::milliseconds(8);
    for (int number = 0; Teammate & one : Players)
        one.SignIn("player " + std::to_string(++number));
    founder.World.ShortestFrame = std::chrono::milliseconds(16);

    founder.Player.MakeCurrent();
    ASSERT_EQ(founder.Teams().Config().MaxMembersCount, Size);
    founder.Teams().Create("Gulls", {}, 0);
    ASSERT_TRUE(PlayUntil([&] { return founder.Teams().HasTeam(); }));
    BeginForAll([](Teammate& one) { return one.Join(); });
    ASSERT_TRUE(FinishWork());
    ASSERT_EQ(std::ranges::count_if(Players, [](auto& one) { return !one.Teams().HasTeam(); }), 1);

    const int coins = Sum(&Teammate::Coins);
    const int seaHorses = Sum(&Teammate::SeaHorses);
    BeginForAll([this](Teammate& one) { return one.Teams().HasTeam() ? one.TakePart(Lines) : Task<>::From(); });
    if (GetParam())
    {
        // The server is restarted once while everybody writes messages, and once while they help.
        ASSERT_TRUE(PlayUntil([&] { return int(founder.Teams().Team().Chat.Count()) > Size + Size * Lines / 3; }));
        StartServer(port);
        ASSERT_TRUE(PlayUntil([&] { return Sum(&Teammate::Coins) > coins + 2 * Size; }));
        StartServer(port);
    }
    ASSERT_TRUE(FinishWork());

    const auto stored = [](Teammate& one) { return WriteRecord(one.Teams().Team()); };
    const auto agrees = [&](Teammate& one) { return !one.Teams().HasTeam() || stored(one) == stored(founder); };
    EXPECT_TRUE(PlayUntil([&] { return std::ranges::all_of(Players, agrees); }));
    const TeamDocument& team = founder.Teams().Team();
    std::map<std::string, int> said;
    for (const std::string& key : team.ChatKeys())
        if (const TeamChatMessage& line = team.Chat.At(key); line.Type == int(TeamChatMessageType::Message))
            EXPECT_EQ(line.Message, std::to_string(said[line.MemberId]++));
    EXPECT_EQ(int(team.Members.Count()), Size);
    for (const auto& [id, member] : team.Members)
        EXPECT_EQ(said[id], Lines);
    EXPECT_EQ(Sum(&Teammate::SeaHorses) - seaHorses, Size);
    // Several players may help at the same moment, and the request accepts them all, but each one is paid only once.
    const int paidHelps = (Sum(&Teammate::Coins) - coins) / 2;
    EXPECT_GE(paidHelps, Size * 5);
    EXPECT_LE(paidHelps, Sum(&Teammate::AttemptedRequestsCount));

    double longest = 0;
    for (const Teammate& one : Players)
        longest = std::max(longest, one.LongestWait.count());
    std::cout << paidHelps << " helps were paid; the longest wait for a line took " << longest << " s\n";
}

INSTANTIATE_TEST_SUITE_P(
    Teams, FullTeamTest, testing::Bool(), [](auto test) { return test.param ? "ServerKilled" : "ServerUp"; });
