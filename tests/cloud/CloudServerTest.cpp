#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "base/random/Random.h"
#include "base/text/Format.h"
#include "base/text/Split.h"
#include "cloud/database/Sqlite.h"
#include "cloud/PackagedCloud.h"
#include "cloud/server/HttpListener.h"
#include "cloud/ServerProcess.h"
#include "cloud/TestDatabase.h"
#include "cloud/tournament/TournamentRecords.h"
#include "cloud/WireClient.h"
#include "SourceFolder.h"

#include <atomic>
#include <gmock/gmock.h>
#include <sched.h>
#include <thread>

namespace
{
using namespace std::chrono_literals;
using testing::HasSubstr;

constexpr const char* SharedCounter = R"("path":"passed_levels/en/levels/level_1/counters/counter_0")";

// A player with their own connection to a server without TLS.
struct WirePlayer
{
    explicit WirePlayer(int port) : Wire(port, false)
    {
        const Json user = Json::Parse(Wire.Ask("anonymous", "", "{}").Body);
        Id = user.At("user").AsText();
        Token = user.At("token").AsText();
    }

    int Ask(const char* operation, const std::string& members)
    {
        return Wire.Ask(operation, Token, "{" + members + "}").Status;
    }
    Json Get(const std::string& path)
    {
        return Json::Parse(Wire.Ask("get", Token, R"({"path":")" + path + "\"}").Body).At("body");
    }
    // The first week opens with the server's first tick.
    std::string WeekFolder()
    {
        while (Get("tree/Tournament/!Settings").IsNull())
            std::this_thread::sleep_for(5ms);
        return "tree/Tournament/" + Get("tree/Tournament/!Settings").At("CurrentWeek").AsText() + "/";
    }
    int Enter(const std::string& week)
    {
        return Ask("put", R"("path":")" + week + "Users/" + Id + R"(","body":{"LeagueLast":"00_00"})");
    }

    WireClient Wire;
    std::string Id;
    std::string Token;
};

// Runs this for all players at the same time.
void ForAll(std::deque<WirePlayer>& players, const std::function<void(WirePlayer&, size_t)>& act)
{
    std::vector<std::jthread> threads;
    for (size_t i = 0; i < players.size(); ++i)
        threads.emplace_back([&, i] { act(players[i], i); });
}

class CloudServerTest : public testing::TestWithParam<std::string>
{
protected:
    void SetUp() override
    {
        if (GetParam() == "Postgres" && (Database = NewPostgresSchema()).empty())
            GTEST_SKIP() << "./test starts the database for this";
    }

    std::vector<std::string> ArgumentsWith(std::vector<std::string> more) const
    {
        more.insert(more.end(), {"--data", Folder.Path()});
        if (!Database.empty())
            more.insert(more.end(), {"--database", Database});
        return more;
    }
    std::vector<std::string> PlainArguments() const
    {
        return ArgumentsWith({"--listen", "127.0.0.1:0", "--plain", "--test-mode"});
    }

    TemporaryFolder Folder;
    std::string Database;
};
}

INSTANTIATE_TEST_SUITE_P(
    Cloud, CloudServerTest, testing::Values("Sqlite", "Postgres"), [](auto test) { return test.param; });

TEST(CloudServerStartTest, WhatIsWrongEndsItWithOneSentence)
{
    const TemporaryFolder folder;
    ServerProcess running({"--listen", "127.0.0.1:0", "--data", folder.Path()});
    const std::pair<std::vector<std::string>, const char*> cases[] = {
        {{"--listen", Format("127.0.0.1:{0}", running.Port())}, "already in use"},
        {{"--listen", "8470"}, "HOST:PORT"},
        {{"--listen", "0.0.0.0:0", "--plain"}, "in the clear"},
        {{"--address-limits", "0"}, "from 1 to 1000"},
        {{"--address-limits", "1001"}, "from 1 to 1000"},
        {{"--address-limits", "10x"}, "from 1 to 1000"},
        {{"--certificate", "nowhere", "--key", "nowhere"}, "No certificate"},
        {{"--database", "postgresql://me:hush@127.0.0.1:1/cove"}, "out of reach"},
        {{"postgresql://me:hush@127.0.0.1:1/cove"}, "without its option"},
        {{"--data", folder.Path() / "elsewhere", "--reports"}, "no database"},
        {{"--data", folder.Path() / "elsewhere", "--unset", "quests"}, "no database"}};
    for (auto [arguments, words] : cases)
    {
        arguments.insert(arguments.begin(), {"--listen", "127.0.0.1:0", "--data", folder.Path()});
        ServerProcess server(arguments);
        EXPECT_THAT(server.FirstLine, testing::AllOf(HasSubstr(words), testing::Not(HasSubstr("hush"))));
        EXPECT_EQ(server.End(0), 1);
    }
    EXPECT_FALSE(std::filesystem::exists(folder.Path() / "elsewhere"));
}

TEST(CloudServerStartTest, ThoseThatBeginTogetherInANewFolderHaveOneKey)
{
    const TemporaryFolder folder;
    std::vector<std::string> keys(6);
    {
        std::vector<std::jthread> threads;
        for (std::string& key : keys)
            threads.emplace_back(
                [&]
                {
                    key = Split(ServerProcess({"--listen", "127.0.0.1:0", "--data", folder.Path()}).FirstLine, "#")[1];
                });
    }
    EXPECT_EQ(keys[0].size(), 64u);
    EXPECT_EQ(keys, std::vector(keys.size(), keys[0]));
}

TEST(CloudServerStartTest, ItsLineNamesTheAddressThatOthersCanReach)
{
    // What happens to the network, and the address that is right from then on.
    const std::pair<const char*, const char*> steps[] = {
        {"mount --make-rslave / && mount -t sysfs sysfs /sys && ip link add docker0 up type bridge &&"
         "ip link add container up master docker0 type veth peer eth0 && ip link set eth0 up &&"
         "ip address add 172.17.0.1/16 dev docker0",
         "https://127.0.0.1:"},
        // A network card is now part of the bridge.
        {"mount -t tmpfs tmpfs /sys/class/net &&"
         "mkdir -p /sys/class/net/docker0/bridge /sys/class/net/docker0/lower_card/device",
         "https://172.17.0.1:"},
        {"umount /sys/class/net && ip address add 192.168.1.5/24 dev eth0", "https://192.168.1.5:"},
        {"ip route add default via 172.17.0.2", "https://172.17.0.1:"}};
    const TemporaryFolder folder;
    // Only this thread, and what it starts, are in the new network.
    std::thread(
        [&]
        {
            bool isAllowed = unshare(CLONE_NEWNET | CLONE_NEWNS) == 0;
            for (const auto& [commands, address] : steps)
            {
                isAllowed = isAllowed && std::system(commands) == 0;
                if (!isAllowed)
                    GTEST_SKIP() << "Only root may give a test a network of its own.";
                EXPECT_THAT(ServerProcess({"--listen", ":0", "--data", folder.Path()}).FirstLine, HasSubstr(address));
            }
        })
        .join();
}

TEST(HttpListenerTest, ARenewedCertificateIsShownToWhoeverComesAndLosesNobody)
{
    const TemporaryFolder folder;
    const Certificate before = Certificate::LoadOrCreate(folder.Path() / "before");
    const Certificate after = Certificate::LoadOrCreate(folder.Path() / "after");
    CloudOptions options = PackagedCloudOptions(ResourceFolder());
    options.OpenDatabase = [&] { return OpenSqlite(folder.Path() / "cloud.db"); };
    options.DatabaseThreads = 1;
    CloudCore core(options);
    const Port port = Port::Open("127.0.0.1:0");
    HttpListener listener(core, port, before);
    WireClient early(port.Number, true);
    EXPECT_EQ(early.ServerPin(), before.Pin());
    early.Send("/v1/listen", "", R"({"paths":{"config/values":0}})");
    std::this_thread::sleep_for(100ms);
    listener.UseCertificate(after);
    for (int i = 0; i < 20; ++i)
        EXPECT_EQ(WireClient(port.Number, true).ServerPin(), after.Pin());
    core.Publish("key", "value");
    EXPECT_EQ(early.Receive().Status, 200);
    EXPECT_EQ(early.Ask("anonymous", "", "{}").Status, 200);

    // The threads of an old certificate end when its last connection is closed.
    const auto threads = [] { return std::ranges::distance(std::filesystem::directory_iterator("/proc/self/task")); };
    const auto few = threads();
    for (int i = 0; i < 10; ++i)
        listener.UseCertificate(before);
    EXPECT_LE(threads(), 2 * few);
    EXPECT_EQ(WireClient(port.Number, true).ServerPin(), before.Pin());
    EXPECT_EQ(early.Ask("anonymous", "", "{}").Status, 200);
}

TEST(HttpListenerTest, BehindAProxyEveryPlayerHasLimitsOfHisOwn)
{
    const TemporaryFolder folder;
    ServerProcess server({"--listen", "127.0.0.1:0", "--plain", "--data", folder.Path()});
    WireClient wire(server.Port(), false);
    const auto tryAccount = [&](const char* address)
    {
        wire.ForwardedFor = address;
        return wire.Ask("account", "", R"({"name":"x","phrase":"","create":false})").Status;
    };
    for (int i = 0; i < 20; ++i)
        EXPECT_EQ(tryAccount("192.0.2.1"), 400);
    for (const char* busy : {"192.0.2.1", "198.51.100.7, 192.0.2.1", "198.51.100.7\r\nx-forwarded-for: 192.0.2.1"})
        EXPECT_EQ(tryAccount(busy), 429) << busy;
    for (const char* calm : {"192.0.2.2", "192.0.2.1, 2001:db8::1", "nonsense", "127.0.0.1", ""})
        EXPECT_EQ(tryAccount(calm), 400) << calm;
    for (int i = 0; i < 20; ++i)
        EXPECT_EQ(tryAccount(Format("2001:db8:1:{0}::1", i).c_str()), 400);
    EXPECT_EQ(tryAccount("2001:db8:1:ff::1"), 429);
    EXPECT_EQ(tryAccount("2001:db8:1:100::1"), 400);
}

TEST(HttpListenerTest, ATlsHandshakeThatStandsStillKeepsNoThreadBusy)
{
    const TemporaryFolder folder;
    const ServerProcess server({"--listen", "127.0.0.1:0", "--data", folder.Path()});
    std::deque<WireClient> strangers;
    while (strangers.size() < 4)
        strangers.emplace_back(server.Port(), false).SendBytes(std::string_view("\x16\x03\x01\x02\x00\x01", 6));
    std::this_thread::sleep_for(100ms);
    const double before = ProcessorSeconds(server.Id());
    std::this_thread::sleep_for(1s);
    EXPECT_LT(ProcessorSeconds(server.Id()) - before, 0.05);
}

TEST(HttpListenerTest, RequestsOfOneAddressTakeLittleMemoryAndKeepNobodyThereFromPlaying)
{
    const TemporaryFolder folder;
    const ServerProcess server({"--listen", "127.0.0.1:0", "--plain", "--data", folder.Path()});
    std::deque<WireClient> clients;
    const auto begin = [&](const char* address, int bytes) -> WireClient&
    {
        WireClient& client = clients.emplace_back(server.Port(), false);
        client.SendBytes(
            Format(
                "POST /v1/put HTTP/1.1\r\nHost: cove\r\nX-Forwarded-For: {0}\r\nContent-Length: {1}\r\n\r\n", address,
                bytes + 1) +
            std::string(size_t(bytes), 'x'));
        return client;
    };
    const auto isAnswered = [](WireClient& client) { return client.SendBytes("x") && client.Receive().Status == 400; };
    while (clients.size() < 20)
        begin("192.0.2.1", 1'000'000);
    EXPECT_TRUE(isAnswered(begin("192.0.2.2", 1'000'000)));
    clients.pop_back();
    // A busy server may take a while to read the requests.
    while (std::ranges::count_if(clients, &WireClient::IsEnded) < 12)
        std::this_thread::sleep_for(5ms);
    EXPECT_GE(std::ranges::count_if(clients, isAnswered), 1);

    clients.clear();
    while (clients.size() < 150)
        begin("192.0.2.1", 60'000);
    EXPECT_EQ(std::ranges::count_if(clients, isAnswered), 150);

    // Many short values take more than a megabyte once they are parsed.
    std::string values = "0";
    while (values.size() < 38'000)
        values += ",0";
    clients.clear();
    while (clients.size() < 10)
    {
        clients.emplace_back(server.Port(), false).ForwardedFor = "192.0.2.1";
        clients.back().Send("/v1/listen", "", R"({"paths":{"config/values":0},"more":[)" + values + "]}");
    }
    while (std::ranges::count_if(clients, &WireClient::IsEnded) < 4)
        std::this_thread::sleep_for(5ms);
}

TEST_P(CloudServerTest, ItKeepsItsKeyShowsItsReportsAndAnswersBeforeItEnds)
{
    const auto arguments = ArgumentsWith({"--listen", "127.0.0.1:0"});
    ServerProcess server(arguments);
    EXPECT_THAT(
        server.FirstLine, testing::MatchesRegex(R"(\./play --server https://127\.0\.0\.1:[0-9]+/#[0-9a-f]{64})"));
    EXPECT_EQ(std::filesystem::status(Folder.Path() / "server.pem").permissions(), std::filesystem::perms(0600));
    EXPECT_EQ(WireClient(server.Port(), false).Ask("anonymous", "", "{}").Status, 0);

    WireClient client(server.Port(), true);
    client.Send("/event", "", R"({"main_data":{"event_id":"1"}})");
    EXPECT_EQ(client.Receive().Status, 201);
    EXPECT_EQ(ServerProcess(ArgumentsWith({"--reports"})).FirstLine, R"({"main_data":{"event_id":"1"}})");
    // On a full disk.
    const std::string program = ResourceFolder().parent_path() / "tessarine-server";
    const std::string command = program + " " + Join(ArgumentsWith({"--reports"}), " ") + " >/dev/full 2>/dev/null";
    EXPECT_NE(std::system(command.c_str()), 0);

    client.Send("/v1/listen", "", R"({"paths":{"config/values":0}})");
    std::this_thread::sleep_for(500ms);
    EXPECT_EQ(server.End(SIGTERM), 0);
    EXPECT_THAT(client.Receive().Body, HasSubstr(R"("changed":{})"));
    EXPECT_EQ(Split(ServerProcess(arguments).FirstLine, "#")[1], Split(server.FirstLine, "#")[1]);
}

TEST_P(CloudServerTest, AfterTenThousandDamagedRequestsItAnswersAsBefore)
{
    ServerProcess server(PlainArguments());
    WirePlayer player(server.Port());
    const std::string week = player.WeekFolder();
    const std::string record = R"({"path":")" + week + "Users/" + player.Id + "\",";
    const std::pair<const char*, std::string> models[] = {
        {"/v1/put", record + R"("body":{"Name":"Ann","Avatar":{"Id":3},"LeagueLast":"00_00"},"revision":0})"},
        {"/v1/update", record + R"("fields":{"Score":7,"SearchId":"\u00e9","Avatar.Id":3}})"},
        {"/v1/increment", record + R"("field":"Score","by":5})"},
        {"/v1/get", record + R"("more":[1,2.5e3,null]})"},
        {"/v1/anonymous", R"({"previous":"0123"})"},
        {"/events/", R"([{"main_data":{"event_id":"a\u0000"}}])"}};
    Random random(1);
    const auto damage = [&](std::string text)
    {
        constexpr std::string_view letters("\"{}[]:,\\/.!-09e \r\n\0\xff", 20);
        for (int count = random.Range(1, 4); count > 0; --count)
            text.replace(
                size_t(random.Range(0, int(text.size()))), size_t(random.Range(0, 3)),
                letters.substr(size_t(random.Range(0, int(letters.size()))), size_t(random.Range(0, 3))));
        return text;
    };
    for (int i = 0; i < 10'000; ++i)
    {
        const auto& [path, body] = models[size_t(i) % std::size(models)];
        if (i % 10 == 0)
        {
            WireClient stranger(server.Port(), false);
            stranger.SendBytes(
                damage(Format("POST {0} HTTP/1.1\r\nHost: cove\r\nContent-Length: {1}\r\n\r\n", path, body.size())) +
                body);
            continue;
        }
        const std::string damaged = damage(body);
        player.Wire.Send(path, player.Token, damaged);
        const int status = player.Wire.Receive().Status;
        ASSERT_TRUE(status >= 200 && status < 500) << status << " for " << damaged;
    }
    EXPECT_EQ(player.Ask("put", R"("path":")" + std::string(3'000'000, 'x') + "\""), 413);
    EXPECT_EQ(WirePlayer(server.Port()).Enter(week), 200);
    EXPECT_EQ(server.End(SIGINT), 0);
}

TEST_P(CloudServerTest, NoAcknowledgedWriteIsLostWhenItIsKilled)
{
    std::optional<ServerProcess> server(PlainArguments());
    for (int round = 0; round < 3; ++round)
    {
        std::deque<WirePlayer> players;
        while (players.size() < 64)
            players.emplace_back(server->Port());
        const std::string week = players[0].WeekFolder();
        // -1 means that the player has not entered the week yet.
        std::vector<int> acknowledged(players.size(), -1);
        std::atomic<int> writes = 0;
        ForAll(
            players,
            [&](WirePlayer& player, size_t i)
            {
                const std::string path = R"("path":")" + week + "Users/" + player.Id + "\",";
                for (int status = player.Enter(week); status == 200 || status == 503;)
                {
                    acknowledged[i] += status == 200;
                    if (++writes == 100 + 60 * round)
                        kill(server->Id(), SIGKILL);
                    status =
                        acknowledged[i] < 0
                            ? player.Enter(week)
                            : player.Ask("update", path + Format(R"("fields":{{"Score":{0}}})", acknowledged[i] + 1));
                }
            });
        server.emplace(PlainArguments());

        WirePlayer reader(server->Port());
        for (size_t i = 0; i < players.size(); ++i)
        {
            reader.Token = players[i].Token;
            const Json stored = reader.Get(week + "Users/" + players[i].Id);
            const auto user = ReadRecord<UserSnapshot>(stored);
            // The last write may have happened without its answer.
            EXPECT_THAT((stored.IsNull() ? -1 : user.Score) - acknowledged[i], testing::AnyOf(0, 1));
            if (stored.IsNull())
                continue;
            const auto room = ReadRecord<RoomSnapshot>(reader.Get(week + "Rooms/00_00/" + user.RoomId));
            EXPECT_EQ(room.Roster.At(players[i].Id).Score, user.Score);
            EXPECT_LE(room.Count, 30);
        }
    }
}

TEST(CloudServersTest, TwoShareOnePostgresAndOutlastItsRestart)
{
    if (EnvironmentValue("TESSARINE_TEST_DATABASE").empty())
        GTEST_SKIP() << "./test installs the database for this";
    // The test stops the database, so it has its own. The folder is outside the test's folder, which the database's
    // user cannot enter.
    char folder[] = "/tmp/tessarine-postgres-XXXXXX";
    ASSERT_TRUE(mkdtemp(folder));
    const auto top = SourceFolder();
    const auto postgres = [&](const char* command)
    {
        return std::system(Format(
                               R"(POSTGRES_OPTIONS='-c fsync=off' "{0}/tools/postgres" {1} {2} >{2}/address)",
                               top.string(), command, folder)
                               .c_str());
    };
    const std::shared_ptr<void> cleanUp(nullptr, [&](void*) { postgres("stop"), std::filesystem::remove_all(folder); });
    ASSERT_EQ(postgres("start"), 0);
    const std::vector<std::string> arguments{
        "--listen",    "127.0.0.1:0", "--plain",
        "--test-mode", "--database",  std::string(Trim(*ReadWholeFile(std::string(folder) + "/address")))};
    ServerProcess servers[] = {ServerProcess(arguments), ServerProcess(arguments)};
    std::deque<WirePlayer> players;
    while (players.size() < 40)
        players.emplace_back(servers[players.size() % 2].Port());
    WirePlayer& ann = players[0];
    WirePlayer& bob = players[1];

    const auto expectWaking = [&](int revision)
    {
        bob.Wire.Send(
            "/v1/listen", bob.Token,
            Format(R"({{"paths":{{"passed_levels/en/levels/level_1/counters/counter_0":{0}}}}})", revision));
        std::this_thread::sleep_for(100ms);
        EXPECT_EQ(ann.Ask("put", Format(R"({0},"body":{{"Value":0}})", SharedCounter)), 200);
        EXPECT_THAT(bob.Wire.Receive().Body, HasSubstr(R"({"Value":0})"));
    };
    expectWaking(0);

    const std::string week = ann.WeekFolder();
    ForAll(
        players,
        [&](WirePlayer& player, size_t)
        {
            EXPECT_EQ(player.Enter(week), 200);
            for (int i = 0; i < 3; ++i)
                EXPECT_EQ(player.Ask("increment", Format(R"({0},"field":"Value","by":1)", SharedCounter)), 200);
        });
    EXPECT_EQ(bob.Get("passed_levels/en/levels/level_1/counters/counter_0").At("Value"), 120);
    EXPECT_EQ(bob.Get(week + "Rooms/00_00/r1").At("Count"), 30);
    EXPECT_EQ(bob.Get(week + "Rooms/00_00/r2").At("Count"), 10);

    ann.Ask("update", R"("path":"tree/Tournament/!Settings","fields":{"_testDateOffsetHours":240})");
    while (bob.WeekFolder() == week)
        std::this_thread::sleep_for(50ms);
    std::this_thread::sleep_for(1200ms);
    EXPECT_THAT(bob.WeekFolder(), HasSubstr("/w2_"));

    postgres("stop");
    EXPECT_EQ(ann.Ask("get", SharedCounter), 503);
    ASSERT_EQ(postgres("start"), 0);
    expectWaking(121);
}
