// Measures on 127.0.0.1 how much load the server can handle; ./play --benchmark runs it. With the address of a
// PostgreSQL database as its argument, it measures that as well.

#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "base/hashes/Gzip.h"
#include "base/text/Format.h"
#include "cloud/CloudTime.h"
#include "cloud/database/Sqlite.h"
#include "cloud/PackagedCloud.h"
#include "cloud/ServerProcess.h"
#include "cloud/TestDatabase.h"
#include "cloud/tournament/TournamentRecords.h"
#include "cloud/WireClient.h"

#include <algorithm>
#include <atomic>
#include <chrono>
#include <deque>
#include <sys/resource.h>
#include <thread>

namespace
{
constexpr size_t Clients = 64;
constexpr size_t PostgresConnections = 16;
constexpr double MeasuredSeconds = 3;
const std::string Counter = "passed_levels/en/levels/level_1/counters/counter_0";

double Seconds()
{
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

void Print(const std::string& name, double value, const char* unit = "")
{
    std::printf("%-70s %10.2f %s\n", name.c_str(), value, unit);
    std::fflush(stdout);
}

void OnThreads(size_t count, const std::function<void(size_t)>& work)
{
    std::vector<std::jthread> threads;
    for (size_t i = 0; i < count; ++i)
        threads.emplace_back(work, i);
}

// Each step returns how many operations it has done.
double PerSecond(size_t threads, const std::function<size_t(size_t thread, int step)>& step)
{
    std::atomic<size_t> done = 0;
    const double start = Seconds();
    OnThreads(
        threads,
        [&](size_t thread)
        {
            for (int i = 0; Seconds() - start < MeasuredSeconds; ++i)
                done += step(thread, i);
        });
    return double(done) / (Seconds() - start);
}

// A save of 6 KB, with many small members like a real one.
std::string SaveText(int score)
{
    static const std::string rest = []
    {
        std::string members;
        for (int i = 0; members.size() < 5900; ++i)
            members += Format(R"(,"Setting{0}":{{"IsShown":true,"Name":"a name of some length","Count":{0}}})", i);
        return members;
    }();
    return R"({"PlayerProgress":{"Raiting":{"IsParticipant":true,"RatingScore":)" + std::to_string(score) + "}}" +
           rest + "}";
}

struct Rate
{
    double PerSecond = 0;
    // Processor time per operation. It is more reliable than the rate while the machine is busy with other work.
    double Microseconds = 0;
};

Rate Measured(pid_t process, const std::function<double()>& measure)
{
    const double start = Seconds();
    const double worked = ProcessorSeconds(process);
    const double rate = measure();
    return {rate, (ProcessorSeconds(process) - worked) * 1e6 / (rate * (Seconds() - start))};
}

// Runs the database statements of a request, without HTTP, JSON and rules.
void ReadBare(Cloud::IDatabase& database, const std::string& id)
{
    database.Run("SELECT user_id, name FROM sessions WHERE token_hash = $1 AND ended IS NULL", {id});
    database.Run("SELECT revision, body FROM documents WHERE path = $1", {id});
}

void SaveBare(Cloud::IDatabase& database, const std::string& id, int score)
{
    ReadBare(database, id);
    database.Run(
        "INSERT INTO ratings VALUES ($1, $2, 0, '', '', '\"\"', '{}') ON CONFLICT (user_id) DO UPDATE SET score = $2",
        {id, int64_t(score)});
    database.Run(
        "INSERT INTO documents VALUES ($1, 1, $2) ON CONFLICT (path) DO UPDATE"
        " SET revision = documents.revision + 1, body = excluded.body RETURNING revision",
        {id, SaveText(score)});
}

double BarePerSecond(const std::string& postgres, const std::filesystem::path& file, bool saves)
{
    std::vector<std::unique_ptr<Cloud::IDatabase>> connections(postgres.empty() ? 1 : PostgresConnections);
    for (auto& connection : connections)
        connection = postgres.empty() ? OpenSqlite(file) : OpenPostgres(postgres);
    return PerSecond(
        connections.size(),
        [&](size_t thread, int step) -> size_t
        {
            Cloud::IDatabase& database = *connections[thread];
            // At most half of the clients share a commit: meanwhile, the other half sends its requests.
            const size_t shared = std::min(database.RequestsPerCommit(), Clients / 2);
            try
            {
                database.Begin();
                for (size_t i = 0; i < shared; ++i)
                {
                    const std::string id = "bare/" + std::to_string(thread + i);
                    saves ? SaveBare(database, id, step) : ReadBare(database, id);
                }
                database.Run("COMMIT");
                return shared;
            }
            catch (const Cloud::DatabaseConflict&)
            {
                database.Run("ROLLBACK");
                return 0;
            }
        });
}

Json AccountOf(WireClient& client, const std::string& name)
{
    return Json::Parse(
        client.Ask("account", "", Format(R"({{"name":"{0}","phrase":"long enough","create":true}})", name)).Body);
}

void MeasureRequests(const std::string& kind, const std::string& postgres)
{
    const TemporaryFolder folder;
    std::vector<std::string> arguments{"--listen", "127.0.0.1:0", "--plain", "--data", folder.Path()};
    if (!postgres.empty())
        arguments.insert(arguments.end(), {"--database", postgres});
    ServerProcess server(arguments);
    std::deque<WireClient> clients;
    std::vector<Json> users(Clients);
    while (clients.size() < Clients)
        clients.emplace_back(server.Port(), false);
    OnThreads(Clients, [&](size_t i) { users[i] = AccountOf(clients[i], Format("Player {0}", int(i))); });

    const auto served = [&](bool saves)
    {
        return PerSecond(
            Clients,
            [&](size_t i, int step)
            {
                const std::string body = R"({"path":"users/)" + users[i].At("user").AsText() + "\"" +
                                         (saves ? R"(,"body":)" + SaveText(step) : "") + "}";
                return clients[i].Ask(saves ? "put" : "get", users[i].At("token").AsText(), body).Status == 200;
            });
    };
    const auto measured = [&](bool saves) { return Measured(server.Id(), [&] { return served(saves); }); };
    const std::pair<bool, Rate> rates[] = {{true, measured(true)}, {false, measured(false)}};
    server.End(SIGTERM);
    for (const auto& [saves, rate] : rates)
    {
        const Rate bare = Measured(0, [&] { return BarePerSecond(postgres, folder.Path() / "cloud.db", saves); });
        Print((saves ? "saves of 6 KB a second, 64 clients, " : "reads a second, ") + kind, rate.PerSecond);
        Print("  of what the bare statements reach", rate.PerSecond / bare.PerSecond);
        Print("  processor time for each", rate.Microseconds, "µs");
        Print("  the bare statements", bare.Microseconds, "µs");
    }
}

double StatusOf(pid_t process, const std::string& name)
{
    const std::string text = ReadWholeFile(Format("/proc/{0}/status", int(process))).value();
    return std::stod(text.substr(text.find(name + ":") + name.size() + 1));
}

// One address floods the server with requests that are cheap to send but expensive to answer. Measures how long a
// player waits meanwhile.
void MeasureFlood()
{
    const TemporaryFolder folder;
    ServerProcess server({"--listen", "127.0.0.1:0", "--plain", "--data", folder.Path()});
    std::string records;
    while (records.size() < 200'000)
        records += Format(R"({0}{{"event_id":"{1}"}})", records.empty() ? "[" : ",", int(records.size()));
    const std::string save = R"({"a":")" + std::string(1'000'000, 'x') + "\"}";
    std::atomic<bool> isOver = false;
    std::vector<double> times;
    const auto flood = [&](size_t thread)
    {
        WireClient client(server.Port(), false);
        client.ForwardedFor = "192.0.2.1";
        const Json user = AccountOf(client, Format("Flood {0}", int(thread)));
        const std::string token = user.Find("token") ? user.At("token").AsText() : "";
        const std::string path = R"({"path":"users/)" + (token.empty() ? "x" : user.At("user").AsText()) + "\",";
        const std::pair<const char*, std::string> posts[] = {
            {"/events/", Gzip(std::string(4'000'000, '['))},
            {"/events/", Gzip(records + "]")},
            {"/events/", Gzip(records.substr(0, records.find("}", 4'000) + 1) + "]")},
            {"/v1/put", path + R"("body":)" + save + "}"},
            {"/v1/update", path + R"("fields":{"b":1}})"},
            {"/v1/update", path + R"("fields":{"b":2}})"}};
        for (size_t i = 0; !isOver; ++i)
            if (client.Send(posts[i % std::size(posts)].first, token, posts[i % std::size(posts)].second))
                client.Receive();
    };
    const auto play = [&]
    {
        WireClient client(server.Port(), false);
        client.ForwardedFor = "198.51.100.1";
        const Json user = AccountOf(client, "Player");
        for (int i = 0; i < 500; ++i)
        {
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
            const double start = Seconds();
            client.Ask(
                "put", user.At("token").AsText(),
                R"({"path":"users/)" + user.At("user").AsText() + R"(","body":)" + SaveText(i) + "}");
            times.push_back((Seconds() - start) * 1000);
        }
        isOver = true;
    };
    OnThreads(17, [&](size_t thread) { thread == 16 ? play() : flood(thread); });
    std::ranges::sort(times);
    Print("a save while one address floods the server, median", times[times.size() / 2], "ms");
    Print("  99 of 100 within", times[times.size() * 99 / 100 - 1], "ms");
    Print("  memory of the server", StatusOf(server.Id(), "VmHWM") / 1024, "MB");
}

// The number of players in the database. All of them have saves, ratings and a place in the last two weeks of the
// tournament. There are also some teams.
constexpr int64_t CrowdSize = 100'000;

std::string FillWithCrowd(Cloud::IDatabase& database, DateTime now)
{
    const std::string tree = "tree/Tournament/";
    const std::string weeks[] = {"w1_20260302", "w2_20260309"};
    const auto store = [&](const std::string& path, const std::string& body)
    { database.Run("INSERT INTO documents VALUES ($1, 1, $2)", {path, body}); };
    database.RunSchemaStatement("CREATE TABLE numbers (n BIGINT PRIMARY KEY)");
    database.Begin();
    database.Run(
        "INSERT INTO numbers WITH RECURSIVE more(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM more WHERE n < $1)"
        " SELECT n FROM more",
        {CrowdSize});
    database.Run(
        "INSERT INTO documents SELECT 'users/p' || n, 1, $1 FROM numbers",
        {R"({"a":")" + std::string(500, 'a') + "\"}"});
    database.Run(
        "INSERT INTO ratings SELECT 'p' || n, n * 7919 % 100003 + 1, n * 7907 % 5000 + 1, $1,"
        " 'Region' || substr('ABCDEFGHIJKLMNOPQRSTUVWXYZ', CAST(n % 26 + 1 AS INTEGER), 1), '\"A player\"', $2"
        " FROM numbers",
        {Format("{0:yyyy_MM}", now), WriteRecord(PublicAvatar())});
    database.Run(
        "INSERT INTO documents SELECT 'teams/t' || n, 1, $1 FROM numbers WHERE n <= 5000", {R"({"TeamInfo":{}})"});
    database.Run(
        "INSERT INTO open_teams SELECT 't' || n, n % 30, n, $1 FROM numbers WHERE n <= 5000",
        {R"({"MembersCount":1})"});
    for (const std::string& week : weeks)
    {
        const std::string folder = tree + week + "/";
        const auto end = ToUnixMilliseconds(now) + (week == weeks[1] ? 3'600'000 : -3'600'000);
        store(folder + "!Meta", WriteRecord(WeekMetaSnapshot{end, week == weeks[0]}));
        database.Run(
            "INSERT INTO documents SELECT $1 || n, 1, $2 FROM numbers",
            {folder + "Users/p", WriteRecord(UserSnapshot{.RoomId = "r1", .LeagueLast = "00_00"})});
        RoomSnapshot room{.Count = 30};
        for (int i = 0; i < room.Count; ++i)
            room.Roster.Set(Format("player {0}", i), {.Name = "A player"});
        database.Run(
            "INSERT INTO documents SELECT $1 || n, 1, $2 FROM numbers WHERE n <= $3",
            {folder + "Rooms/00_00/r", WriteRecord(room), CrowdSize / room.Count});
        database.Run(
            "INSERT INTO rooms SELECT $1, n, 30 FROM numbers WHERE n <= $2",
            {folder + "Rooms/00_00/", CrowdSize / room.Count});
    }
    auto settings = ReadRecord<TournamentSettingsSnapshot>(PackagedCloudOptions(ResourceFolder()).TournamentSettings);
    settings.PreviousWeekId = weeks[0];
    settings.CurrentWeekId = weeks[1];
    store(tree + "!Settings", WriteRecord(settings));
    database.Run("COMMIT");
    return tree;
}

// Measures how long players wait while the server works for all of them, and how fast they enter a new week of the
// tournament.
void MeasureCrowd(const std::string& kind, const std::string& postgres)
{
    const TemporaryFolder folder;
    const std::string tree = FillWithCrowd(
        *(postgres.empty() ? OpenSqlite(folder.Path() / "cloud.db") : OpenPostgres(postgres)),
        PackagedCloudOptions(ResourceFolder()).UtcNow());
    std::vector<std::string> arguments{"--listen", "127.0.0.1:0", "--plain", "--test-mode", "--data", folder.Path()};
    if (!postgres.empty())
        arguments.insert(arguments.end(), {"--database", postgres});
    const ServerProcess server(arguments);
    std::deque<WireClient> clients;
    std::vector<Json> users(8);
    for (size_t i = 0; i < users.size(); ++i)
        users[i] = AccountOf(clients.emplace_back(server.Port(), false), Format("Player {0}", int(i)));

    const auto printWaits = [&](const std::string& name, int seconds)
    {
        std::vector<std::vector<double>> longest(users.size(), std::vector<double>(size_t(seconds)));
        const double start = Seconds();
        OnThreads(
            users.size(),
            [&](size_t i)
            {
                double sent = 0;
                for (int step = 0; (sent = Seconds() - start) < seconds; ++step)
                {
                    clients[i].Ask(
                        "put", users[i].At("token").AsText(),
                        R"({"path":"users/)" + users[i].At("user").AsText() + R"(","body":)" + SaveText(step) + "}");
                    double& wait = longest[i][size_t(sent)];
                    wait = std::max(wait, (Seconds() - start - sent) * 1000);
                    std::this_thread::sleep_for(std::chrono::milliseconds(5));
                }
            });
        std::vector<double> bySecond;
        for (size_t second = 0; second < size_t(seconds); ++second)
            bySecond.push_back(std::ranges::max(longest, {}, [&](auto& waits) { return waits[second]; })[second]);
        std::ranges::sort(bySecond);
        Print(name, bySecond.back(), "ms");
        Print("    in most seconds", bySecond[bySecond.size() / 2], "ms");
    };
    printWaits("the longest wait for a save beside 100,000 players, " + kind, 32);

    const std::string& token = users[0].At("token").AsText();
    clients[0].Ask("update", token, R"({"path":")" + tree + R"(!Settings","fields":{"_testDateOffsetHours":192}})");
    printWaits("  while the week turns", 10);

    const Json settings = Json::Parse(clients[0].Ask("get", token, R"({"path":")" + tree + "!Settings\"}").Body);
    const std::string week = tree + settings.At("body").At("CurrentWeek").AsText() + "/Users/";
    while (clients.size() < Clients)
        clients.emplace_back(server.Port(), false);
    std::vector<std::vector<Json>> entering(Clients, std::vector<Json>(50));
    OnThreads(
        Clients,
        [&](size_t i)
        {
            for (Json& user : entering[i])
                user = Json::Parse(clients[i].Ask("anonymous", "", "{}").Body);
        });
    std::atomic<int> entered = 0;
    const double start = Seconds();
    OnThreads(
        Clients,
        [&](size_t i)
        {
            for (const Json& user : entering[i])
                entered +=
                    clients[i]
                        .Ask(
                            "put", user.At("token").AsText(),
                            R"({"path":")" + week + user.At("user").AsText() + R"(","body":{"LeagueLast":"00_00"}})")
                        .Status == 200;
        });
    Print("  players who enter the new week in a second", entered / (Seconds() - start));
}

void MeasureListeners()
{
    rlimit files{};
    getrlimit(RLIMIT_NOFILE, &files);
    files.rlim_cur = std::min<rlim_t>(files.rlim_max, 1 << 20);
    setrlimit(RLIMIT_NOFILE, &files);

    const TemporaryFolder folder;
    ServerProcess server({"--listen", "127.0.0.1:0", "--data", folder.Path()});
    WireClient writer(server.Port(), true);
    const std::string token = Json::Parse(writer.Ask("anonymous", "", "{}").Body).At("token").AsText();
    const double kilobytesBefore = StatusOf(server.Id(), "VmRSS");
    std::vector<std::optional<WireClient>> waiting(std::min<size_t>(10'000, files.rlim_cur - 200));
    constexpr size_t threads = 8;
    OnThreads(
        threads,
        [&](size_t thread)
        {
            for (size_t i = thread; i < waiting.size(); i += threads)
                waiting[i].emplace(server.Port(), true);
        });
    for (auto& client : waiting)
        client->Send("/v1/listen", token, R"({"paths":{"config/values":0}})");
    std::this_thread::sleep_for(std::chrono::seconds(2));
    const double kilobytes = StatusOf(server.Id(), "VmRSS");
    Print("waiting listeners, with TLS", double(waiting.size()));
    Print("  threads of the server", StatusOf(server.Id(), "Threads"));
    Print("  memory for each", (kilobytes - kilobytesBefore) / double(waiting.size()), "KB");
    Print("  memory in all", kilobytes / 1024, "MB");

    std::deque<WireClient> team;
    while (team.size() < 30)
        team.emplace_back(server.Port(), true);
    std::vector<double> times;
    for (int revision = 0; revision < 200; ++revision)
    {
        for (WireClient& member : team)
            member.Send("/v1/listen", token, Format(R"({{"paths":{{"{0}":{1}}}}})", Counter, revision));
        std::this_thread::sleep_for(std::chrono::milliseconds(15));
        const double start = Seconds();
        writer.Ask("put", token, Format(R"({{"path":"{0}","body":{{"Value":{1}}}}})", Counter, revision));
        for (WireClient& member : team)
            member.Receive();
        times.push_back((Seconds() - start) * 1000);
    }
    std::ranges::sort(times);
    Print("from a write to the last of 30 listeners, median", times[times.size() / 2], "ms");
    Print("  99 of 100 within", times[times.size() * 99 / 100 - 1], "ms");
}
}

int main(int count, char** arguments)
{
    MeasureRequests("SQLite", "");
    if (count > 1)
        MeasureRequests("PostgreSQL", NewPostgresSchema(arguments[1]));
    MeasureCrowd("SQLite", "");
    if (count > 1)
        MeasureCrowd("PostgreSQL", NewPostgresSchema(arguments[1]));
    MeasureFlood();
    MeasureListeners();
}
