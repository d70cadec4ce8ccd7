#include "base/files/WholeFile.h"
#include "base/hashes/Gzip.h"
#include "cloud/accounts/AccountRequest.h"
#include "cloud/accounts/Secrets.h"
#include "cloud/AddressLimits.h"
#include "cloud/CloudError.h"
#include "cloud/CloudNames.h"
#include "cloud/CloudTime.h"
#include "cloud/CoreFixture.h"
#include "cloud/database/DatabaseWorkers.h"
#include "cloud/documents/DocumentWrite.h"
#include "cloud/server/ConnectionQuotas.h"
#include "cloud/teams/TeamRecords.h"

#include <future>

class CloudRequestsTest : public CoreFixture
{
};
TEST_ON_BOTH_DATABASES(CloudRequestsTest);

TEST(CloudFormsTest, NamesTimesAndWeeks)
{
    for (const char* name : {"a", "Sea Otters", "Морские котики", "a.b!"})
        EXPECT_TRUE(IsValidPathName(name)) << name;
    for (const std::string& name :
         {std::string(), {"."}, {".."}, {"a/b"}, {"!roster"}, {"a\nb"}, {"\xff"}, {"a\0b", 3}, std::string(129, 'a')})
        EXPECT_FALSE(IsValidPathName(name)) << name;

    const std::string written = R"("2026-03-01T18:30:00.0000120Z")";
    EXPECT_EQ(WriteRecord(ReadRecord<CloudTime>(written)), written);
    EXPECT_EQ(CloudTime(DateTime().WithKind(DateKind::Local)).Text(), "0001-01-01T00:00:00.0000000Z");
    const DateTime local(2026, 7, 1, 12, 0, 0, DateKind::Local);
    EXPECT_EQ(CloudTime(local).Local(), local);
    EXPECT_ANY_THROW(ReadRecord<CloudTime>(R"("2026-03-01")"));

    EXPECT_EQ(TeamWeekKey(DateTime(2026, 1, 1)), "w52-2026");
    EXPECT_EQ(TeamWeekKey(DateTime(2026, 1, 5)), "w1-2026");
    EXPECT_EQ(TeamWeekKey(DateTime(2024, 12, 31)), "w53-2024");
}

TEST_P(CloudRequestsTest, BadRequestsAreRefusedWithAReasonAndChangeNothing)
{
    const User ann = Account("Ann");
    const User guest = Anonymous();
    const std::string own = "users/" + ann.Id;
    const std::string counter = "passed_levels/en/levels/level_1/counters/counter_0";
    Ask(ann, "put", own, R"("body":{"b":1,"a":"text"})");
    Core->WriteDocument(counter, Json::Parse(R"({"Value":9223372036854775807})"));
    const std::string half(600'000, 'x');
    Ask(ann, "update", own, R"("fields":{"c":")" + half + "\"}");
    const std::string before = Stored(own);
    std::string deepName = "a";
    while (deepName.size() < 400)
        deepName += ".a";
    std::string many = "0";
    while (many.size() < 50'000)
        many += ",0";

    const struct
    {
        User Caller;
        std::string Operation, Path, Members, Outcome;
    } cases[] = {
        {ann, "dance", own, "", "400 BadRequest"},
        {ann, "put", own, "", "400 BadRequest"},
        {ann, "put", own, R"("body":[])", "400 BadRequest"},
        {ann, "put", own, R"("body":{},"revision":"1")", "400 BadRequest"},
        {ann, "put", own, R"("body":{"a":)" + std::string(150, '[') + std::string(150, ']') + "}", "400 BadRequest"},
        {ann, "put", own, R"("body":{"a":[)" + many + "]}", "400 BadRequest"},
        {ann, "put", own, "\"body\":{\"a\":\"\xff\"}", "400 BadRequest"},
        {ann, "update", own, R"("fields":{")" + deepName + R"(":1})", "400 BadRequest"},
        {ann, "get", "users/../x", "", "400 BadRequest"},
        {ann, "get", "teams/!all", "", "400 BadRequest"},
        {guest, "increment", counter, R"("field":"Value","by":1)", "400 BadRequest"},
        {guest, "increment", counter, R"("field":"Value","by":0.5)", "400 BadRequest"},
        {{}, "get", own, "", "401 SignedOut"},
        {{"", "made up"}, "get", "config/values", "", "401 SignedOut"},
        {{}, "put", "config/values", R"("body":{})", "401 SignedOut"},
        {ann, "put", "config/values", R"("body":{})", "403 Denied"},
        {ann, "get", "elsewhere/x", "", "403 Denied"},
        {ann, "get", "tree/Tournament", "", "403 Denied"},
        {ann, "get", "tree/Other/!Settings", "", "403 Denied"},
        {guest, "get", own, "", "403 Denied"},
        {guest, "put", own, R"("body":{},"revision":77)", "403 Denied"},
        {guest, "put", "users/" + guest.Id, R"("body":{})", "403 Denied"},
        {ann, "increment", own, R"("field":"b","by":1)", "403 Denied"},
        {ann, "put", "teams/!roster", R"("body":{},"revision":0)", "403 Denied"},
        {ann, "put", "leaderboard/!all_time/rosters/!global", R"("body":{})", "403 Denied"},
        {guest, "put", counter, R"("body":{"Value":-1})", "403 Denied"},
        {guest, "put", counter, R"("body":{"Value":1,"more":2})", "403 Denied"},
        {guest, "put", counter, R"("body":{"Value":1})", "403 Denied"},
        {guest, "put", counter + "1", R"("body":{"Value":2})", "403 Denied"},
        {guest, "increment", counter + "1", R"("field":"Value","by":1)", "404 NotFound"},
        {ann, "delete", own, R"("revision":1)", "409 Conflict"},
        {ann, "update", own, R"("fields":{"d":")" + half + "\"}", "413 TooLarge"},
        {ann, "put", own, R"("body":{"d":")" + half + half + "\"}", "413 TooLarge"},
    };
    for (const auto& [caller, operation, path, members, outcome] : cases)
    {
        const Reply reply = Ask(caller, operation, path, members);
        EXPECT_EQ(reply.Outcome(), outcome) << operation << " " << path << " " << members.substr(0, 60);
        EXPECT_TRUE(reply.Body.Find("reason") && reply.Body.Find("now"));
        EXPECT_EQ(reply.Body.Find("body") != nullptr, outcome == "409 Conflict");
    }
    for (const char* body : {"", "[]", "{", R"({"path":7})"})
        EXPECT_EQ(Ask(ann, "get", body).Status, 400) << body;
    EXPECT_EQ(Begin({.Method = "GET", .Path = "/v1/get", .Body = R"({"path":"config/values"})"})->Status, 400);
    EXPECT_EQ(Stored(own), before);
    // Inside a text, commas do not count as values.
    EXPECT_EQ(Ask(ann, "put", own, R"("body":{"a":")" + many + "\"}").Status, 200);
}

TEST_P(CloudRequestsTest, RevisionsRiseWithEveryChangeAndMembersKeepTheirOrder)
{
    const User ann = Account("Ann");
    const std::string own = "users/" + ann.Id;
    const auto revision = [&](const char* operation, const std::string& members)
    { return Ask(ann, operation, own, members).Body.At("revision").AsInt(); };
    EXPECT_EQ(revision("get", ""), 0);
    EXPECT_EQ(revision("put", R"("body":{"z":1,"a":{"b":"\u0000"}},"revision":0)"), 1);
    EXPECT_EQ(revision("update", R"("fields":{"a.c.d":true,"z":2})"), 2);
    EXPECT_EQ(Ask(ann, "update", own, R"("fields":{"z":3},"revision":1)").Status, 409);
    EXPECT_EQ(Ask(ann, "get", own, "").Body.At("body").Write(), R"({"z":2,"a":{"b":"\u0000","c":{"d":true}}})");
    EXPECT_EQ(revision("delete", ""), 3);
    EXPECT_TRUE(Ask(ann, "get", own, "").Body.At("body").IsNull());
    EXPECT_EQ(Ask(ann, "put", own, R"("body":{},"revision":0)").Status, 409);
    Core->WriteDocument(own, Json::Object());
    EXPECT_EQ(revision("get", ""), 4);
}

TEST_P(CloudRequestsTest, AListenerHearsAtOnceOrAtTheFirstChangeOrNothingAfterItsTime)
{
    const auto listen = [&](const User& user, const std::string& paths)
    { return Begin(user, "listen", R"({"paths":{)" + paths + "}}"); };
    EXPECT_EQ(
        listen({}, R"("config/values":-1)")->Body.At("changed").Write(),
        R"({"config/values":{"revision":0,"body":null}})");
    EXPECT_EQ(
        listen(Anonymous(), R"("config/values":0,"users/x":0)")->Body.At("changed").Write(),
        R"({"users/x":{"error":"Denied"}})");
    EXPECT_EQ(listen({}, R"("teams/x":0)")->Status, 401);

    const auto woken = listen({}, R"("config/values":0)");
    EXPECT_EQ(woken->Status, 0);
    Core->Publish("key", "value");
    EXPECT_EQ(woken->Body.At("changed").Write(), R"({"config/values":{"revision":1,"body":{"key":"value"}}})");
    // The client knows a higher revision when the database was restored from a backup.
    EXPECT_EQ(listen({}, R"("config/values":9)")->Status, 200);

    const auto patient = listen({}, R"("config/values":1)");
    AdvanceTime(24);
    EXPECT_EQ(patient->Status, 0);
    AdvanceTime(1);
    EXPECT_EQ(patient->Body.At("changed").Write(), "{}");

    const std::string large = R"({"a":")" + std::string(600'000, 'x') + "\"}";
    for (const char* team : {"teams/a", "teams/b", "teams/c"})
        Core->WriteDocument(team, Json::Parse(large));
    EXPECT_EQ(listen(Anonymous(), R"("teams/a":0,"teams/b":0,"teams/c":0)")->Body.At("changed").Members().size(), 2u);
}

TEST_P(CloudRequestsTest, AnAccountIsANameAndAPhraseAndGuessingLocksOnlyTheGuesser)
{
    const User ann = Account(" Änn ");
    EXPECT_EQ(ann.Id.size(), 32u);
    EXPECT_EQ(AskForAccount("äNN", "another one", true).Outcome(), "409 NameTaken");
    // The answer to the first try may have been lost. Once there is a game, nobody comes upon it by chance.
    EXPECT_EQ(UserOf(AskForAccount("äNN", "long enough", true)).Id, ann.Id);
    Ask(ann, "put", "users/" + ann.Id, R"("body":{})");
    EXPECT_EQ(AskForAccount("äNN", "long enough", true).Outcome(), "409 NameTaken");
    EXPECT_EQ(AskForAccount("an", "long enough", true).Status, 400);
    EXPECT_EQ(AskForAccount("a/b/c", "long enough", true).Status, 400);
    EXPECT_EQ(AskForAccount("Bob", "short", true).Status, 400);
    EXPECT_EQ(AskForAccount("Nobody", "long enough", false).Outcome(), "403 WrongPhrase");

    Address = "thief";
    for (int guess = 0; guess < 5; ++guess)
        EXPECT_EQ(AskForAccount("Änn", "not this one", false).Outcome(), "403 WrongPhrase");
    EXPECT_EQ(AskForAccount("ÄNN", "long enough", false).Outcome(), "429 TooMany");
    Address = "owner";
    const User again = UserOf(AskForAccount("änn", "long enough", false));
    EXPECT_EQ(again.Id, ann.Id);
    EXPECT_EQ(Ask(again, "signIn", "{}").Body.At("name"), "Änn");
    EXPECT_EQ(Ask(Anonymous(), "signIn", "{}").Status, 403);
    Address = "thief";
    AdvanceTime(60);
    EXPECT_EQ(AskForAccount("Änn", "long enough", false).Status, 200);
}

TEST_P(CloudRequestsTest, ADeletedAccountFreesItsNameAndItsOtherDevicesReadThatItIsGone)
{
    const User ann = Account("Ann");
    const User tablet = UserOf(AskForAccount("Ann", "long enough", false));
    const std::string save = "users/" + ann.Id;
    Ask(ann, "put", save, R"("body":{})");
    EXPECT_EQ(Ask(ann, "delete", save, "").Body.At("revision"), 2);
    EXPECT_EQ(AskForAccount("Ann", "long enough", false).Outcome(), "403 WrongPhrase");
    const User next = UserOf(AskForAccount("Ann", "another one", true));
    EXPECT_NE(next.Id, ann.Id);

    // Whoever never got the answer asks again. That does not concern the new account, which has not saved anything yet.
    EXPECT_EQ(Ask(ann, "delete", save, "").Body.At("revision"), 2);
    AdvanceTime(3600);
    EXPECT_EQ(UserOf(AskForAccount("Ann", "another one", false)).Id, next.Id);
    EXPECT_EQ(Ask(tablet, "get", save, "").Body.At("revision"), 2);
    EXPECT_EQ(Ask(tablet, "put", save, R"("body":{})").Outcome(), "401 SignedOut");
}

TEST_P(CloudRequestsTest, AnAccountEndsWithItsSaveWhoeverHasDeletedThat)
{
    const auto database = Options.OpenDatabase();
    Cloud::Transaction transaction(*database, Options);
    for (const char* name : {"new", "old", "eve", "kay", "sue"})
    {
        const std::string save = std::string("users/") + name;
        transaction.Run("INSERT INTO accounts VALUES ($1, $1, $1, $2)", {name, Cloud::HashPhrase("long enough", true)});
        transaction.Run("INSERT INTO sessions VALUES ($1, $1, $1, NULL)", {name});
        transaction.Run("INSERT INTO ratings (user_id) VALUES ($1)", {name});
        if (name != std::string("new"))
            transaction.StoreText(save, "{}");
    }
    const auto request = [](const char* name)
    {
        return Cloud::AccountRequest(
            Json::Parse(Format(R"({{"name":"{0}","phrase":"long enough","create":false}})", name)));
    };
    const auto names = [&]
    {
        std::string all;
        for (const auto& row : transaction.Run("SELECT name FROM accounts ORDER BY name"))
            all += row[0] + " ";
        return all;
    };
    // While the phrase is checked, another device deletes the account. The new session cannot save anything.
    Cloud::AccountRequest sue = request("sue");
    sue.FindAccount(transaction);
    EXPECT_TRUE(sue.CheckPhrase(true));
    Cloud::WriteDocument(transaction, Cloud::DocumentPath("users/sue"), std::nullopt);
    sue.Admit(transaction);
    const Cloud::DocumentWrite put(Cloud::WriteKind::Put, Json::Parse(R"({"path":"users/sue","body":{}})"));
    EXPECT_THROW(put.Apply(transaction, {"sue", "sue"}), CloudError);

    // These two were deleted by the operator, or by a server of an earlier version.
    transaction.StoreText("users/eve", "");
    transaction.StoreText("users/kay", "");
    Cloud::AccountRequest eve = request("eve");
    eve.FindAccount(transaction);
    EXPECT_FALSE(eve.CheckPhrase(true));
    EXPECT_EQ(names(), "kay new old ");
    Cloud::FinishDeletions([&](const auto& work) { work(transaction); });
    EXPECT_EQ(names(), "new old ");
    EXPECT_EQ(transaction.Run("SELECT 1 FROM sessions WHERE name IN ('eve', 'kay')").size(), 0u);
    EXPECT_EQ(transaction.Run("SELECT 1 FROM ratings").size(), 2u);
}

TEST_P(CloudRequestsTest, AnAddressHasLimitsThatOthersDoNotFeel)
{
    const auto lookUp = [&] { return Begin({.Method = "GET", .Path = "/api/v1/user-lookup"})->Status; };
    const auto untilRefused = [](const std::function<int()>& ask)
    {
        int count = 0;
        while (count < 9000 && ask() != 429)
            ++count;
        return count;
    };
    Address = "busy";
    EXPECT_EQ(untilRefused(lookUp), 6000);
    Address = "accounts";
    EXPECT_EQ(untilRefused([&] { return AskForAccount("x", "", false).Status; }), 20);
    Address = "large";
    EXPECT_EQ(untilRefused([&] { return Begin({.Path = "/v1/put", .DroppedBytes = 10'000'000})->Status; }), 10);
    Address = "creator";
    EXPECT_EQ(untilRefused([&] { return Ask({}, "anonymous", "{}").Status; }), 200);
    AdvanceTime(3600);
    EXPECT_EQ(Ask({}, "anonymous", "{}").Status, 429);
    Address = "busy";
    EXPECT_EQ(Ask({}, "anonymous", "{}").Status, 200);
    User bob;
    const auto save = [&](const char* operation, const std::string& text)
    {
        const char* member = operation == std::string("put") ? "body" : "fields";
        return Ask(bob, operation, "users/" + bob.Id, Format(R"("{0}":{{"a":"{1}"}})", member, text)).Status;
    };
    for (const char* operation : {"put", "update"})
    {
        Address = Format("hoarder with {0}", operation);
        bob = Account(Format("Bob {0}", operation));
        const auto saveAnew = [&]
        {
            save("put", "");
            return save(operation, std::string(1'000'000, 'x'));
        };
        EXPECT_EQ(untilRefused(saveAnew), 14);
    }
    std::string text;
    while (text.size() < 68'000)
        text += "я";
    Address = "busy";
    EXPECT_EQ(save("put", text), 200);
    // An address that may not create anything more can still save its existing documents.
    Address = "creator";
    EXPECT_EQ(save("put", text + "!"), 200);
    Address = "founder";
    const User ann = Account("Ann");
    int teams = 0;
    const std::string team = Format(
        R"("revision":0,"body":{{"TeamInfo":{{"CreatorId":"{0}","LeaderId":"{0}","MembersCount":1}},)"
        R"("Members":{{"{0}":{{}}}}}})",
        ann.Id);
    EXPECT_EQ(untilRefused([&] { return Ask(ann, "put", Format("teams/{0}", ++teams), team).Status; }), 20);
    // Every write makes all listeners ask again, which would soon use up their own limit.
    Address = "restless";
    const auto score = [&] { return Ask({}, "update", "tree/Tournament/w/Users/x", R"("fields":{})").Status; };
    EXPECT_EQ(untilRefused(score), 300);
    Address = "loud";
    const std::string large = R"("revision":1,"body":{"Chat":")" + std::string(1'000'000, 'x') + "\"}";
    EXPECT_EQ(untilRefused([&] { return Ask({}, "put", "teams/T", large).Status; }), 10);
    Address = "coming";
    EXPECT_EQ(untilRefused([&] { return Core->AdmitConnection(Address) ? 200 : 429; }), 6000);
    Address = "reporter";
    std::string records = R"([{"event_id":"a"})";
    for (int i = 1; i < 250; ++i)
        records += R"(,{"event_id":"a"})";
    const auto report = [&](const char* end) { return Begin({.Path = "/events/", .Body = records + end})->Status; };
    EXPECT_EQ(report(",7]"), 400);
    EXPECT_EQ(untilRefused([&] { return report("]"); }), 40);
    Address = "";
    EXPECT_EQ(untilRefused(lookUp), 9000);
}

TEST(CloudFairnessTest, AWaitingCallerHasHisTurnAndSmallRequestsThatTakeLongCount)
{
    Cloud::JobQueue<Cloud::DatabaseJob> queue(2);
    for (const char* address : {"busy", "busy", "busy", "calm", "busy", "late"})
        queue.Add({.Address = address});
    const auto takeAll = [&]
    {
        std::string order;
        while (queue.HasNext())
            order += queue.Take().Address[0];
        return order;
    };
    EXPECT_EQ(takeAll(), "bclb");
    queue.MarkDone("busy");
    queue.MarkDone("calm");
    EXPECT_EQ(takeAll(), "b");

    Cloud::AddressLimits limits;
    const DateTime now(2026, 3, 2);
    limits.Take("busy", Cloud::Allowance::WorkTicks, 7 * TimeSpan::TicksPerSecond, now);
    // This cleaning up began a moment earlier than the count, and must not forget it.
    limits.ForgetOld(now - TimeSpan::FromSeconds(1));
    EXPECT_THROW(limits.TakeOrRefuse("busy", Cloud::Allowance::WorkTicks, 0, now), CloudError);
    EXPECT_NO_THROW(limits.TakeOrRefuse("calm", Cloud::Allowance::WorkTicks, 0, now));
    EXPECT_NO_THROW(limits.TakeOrRefuse("busy", Cloud::Allowance::WorkTicks, 0, now.AddHours(1)));

    // New reports push out old ones, so nobody may use up all the space.
    EXPECT_NO_THROW(limits.TakeOrRefuse("talker", Cloud::Allowance::ReportBytes, 100 * MaxCloudBytes, now));
    EXPECT_THROW(limits.TakeOrRefuse("talker", Cloud::Allowance::ReportBytes, 1, now.AddHours(1)), CloudError);
}

TEST(CloudFairnessTest, WhoFillsTheQueueKeepsNobodyElseOut)
{
    Cloud::JobQueue<Cloud::DatabaseJob> queue;
    const auto add = [&](const std::string& address, int count)
    {
        while (count-- > 0)
            queue.Add({.Address = address});
    };
    add("busy", 99);
    EXPECT_FALSE(queue.IsFullFor("busy", 100));
    add("busy", 1);
    EXPECT_TRUE(queue.IsFullFor("busy", 100));
    EXPECT_FALSE(queue.IsFullFor("calm", 100));
    // With so many others, a newcomer would wait too long as well.
    for (int i = 0; i < 99; ++i)
        add(Format("one of many {0}", i), 1);
    EXPECT_TRUE(queue.IsFullFor("calm", 100));
}

TEST(CloudFairnessTest, AnAddressMayDoAsManyTimesAsMuchAsTheOperatorSays)
{
    Cloud::AddressLimits limits(3);
    ConnectionQuotas quotas(128, 3);
    const DateTime now(2026, 3, 2);
    const auto count = [](const std::function<bool()>& isAllowed)
    {
        int allowed = 0;
        while (isAllowed())
            ++allowed;
        return allowed;
    };
    EXPECT_EQ(count([&] { return limits.Take("phones", Cloud::Allowance::Creations, 1, now); }), 600);
    EXPECT_EQ(count([&] { return quotas.Admit("phones").has_value(); }), 600);
    EXPECT_TRUE(quotas.UpdateHeldBytes("phones", 0, 24 * MaxCloudBytes));
    EXPECT_FALSE(quotas.UpdateHeldBytes("phones", 0, MaxCloudBytes));
    for (int i = 0; i < 5; ++i)
        limits.CountGuess("phones", "ann", false, now);
    EXPECT_THROW(limits.CheckGuesses("phones", "ann", now), CloudError);
}

TEST_P(CloudRequestsTest, ReportsAreKeptOnceAndForThirtyDays)
{
    const auto record = [](const std::string& id) { return R"({"main_data":{"event_id":")" + id + "\"}}"; };
    const auto post = [&](const std::string& body) { return Begin({.Path = "/events/", .Body = body})->Status; };
    const std::string late = record(R"(a\u0000\"ä)");
    const auto stored = [&]
    {
        std::vector<std::string> records;
        Core->ForEachReport([&](const std::string& text) { records.push_back(text); });
        return records;
    };
    EXPECT_EQ(post(record("b")), 201);
    AdvanceTime(20 * 86400);
    const auto reply =
        Begin({.Path = "/events/", .Body = Gzip("[" + late + ",{},7," + record("b") + "," + late + "]")});
    EXPECT_EQ(reply->Body.At("new").AsInt(), 1);
    for (const std::string& bad :
         {std::string("{}"),
          {"no JSON"},
          Gzip(record("c")).substr(0, 20),
          Gzip(record(std::string(5'000'000, 'c'))),
          record(std::string(2'000'000, 'c'))})
        EXPECT_EQ(post(bad), 400);
    EXPECT_EQ(stored(), (std::vector{record("b"), late}));
    AdvanceTime(11 * 86400);
    EXPECT_EQ(stored(), std::vector{late});
}

TEST_P(CloudRequestsTest, RequestsAtTheSameTimeBehaveAsIfEachWereAlone)
{
    const TemporaryFolder folder;
    if (GetParam() == "Sqlite")
        Options.OpenDatabase = [&] { return OpenSqlite(folder.Path() / "cloud.db"); };
    Start();
    const User guest = Anonymous();
    const std::string path = "passed_levels/en/levels/level_1/counters/counter_0";
    Ask(guest, "put", path, R"("body":{"Value":0})");
    Options.DatabaseThreads = GetParam() == "Sqlite" ? 1 : 4;
    Core.emplace(Options);

    // Every third request is refused, although it shares its commit with others.
    std::vector<std::promise<int>> answers(150);
    for (size_t i = 0; i < answers.size(); ++i)
        Core->Handle(
            {.Path = "/v1/increment",
             .Authorization = "Bearer " + guest.Token,
             .Body = Format(R"({{"path":"{0}","field":"Value","by":{1}}})", path, i % 3 == 0 ? -1000 : 1)},
            [&answer = answers[i]](CloudAnswer given) { answer.set_value(given.Status); });
    for (size_t i = 0; i < answers.size(); ++i)
        EXPECT_EQ(answers[i].get_future().get(), i % 3 == 0 ? 403 : 200);
    EXPECT_EQ(Stored(path), R"({"Value":100})");
    Core.reset();
}

TEST(CloudPostgresTest, WhoSharesACommitSeesWhatWasDoneBeforeHeCame)
{
    const std::string address = NewPostgresSchema();
    if (address.empty())
        GTEST_SKIP() << "./test starts the database for this";
    CloudOptions options = PackagedCloudOptions(ResourceFolder());
    options.OpenDatabase = [&] { return OpenPostgres(address); };
    options.DatabaseThreads = 2;
    Cloud::AddressLimits limits;
    Cloud::DatabaseWorkers workers(options, limits, [](const auto&) {});
    const auto run = [&](std::function<void(Cloud::Transaction&)> work, bool isContested)
    {
        const auto done = std::make_shared<std::promise<void>>();
        workers.Add({std::move(work), [done](std::exception_ptr) { done->set_value(); }, "", isContested});
        return done->get_future();
    };
    const auto write = [](Cloud::Transaction& transaction) { transaction.StoreText("a", "{}"); };
    // Opens the connection in advance, because it would take too long below.
    run([](Cloud::Transaction&) {}, false).get();
    std::string seen;
    std::future<void> next;
    run(
        [&](Cloud::Transaction& first)
        {
            EXPECT_FALSE(first.Get("a").Exists());
            run(write, false).get();
            next = run([&](Cloud::Transaction& second) { seen = second.Get("a").Text; }, true);
        },
        true)
        .get();
    next.get();
    EXPECT_EQ(seen, "{}");
}

TEST(CloudPostgresTest, AServerThatVanishesWhileItStartsKeepsNoOtherFromTheDatabase)
{
    const std::string address = NewPostgresSchema();
    if (address.empty())
        GTEST_SKIP() << "./test starts the database for this";
    const auto vanished = OpenPostgres(address);
    vanished->Run("SELECT pg_advisory_lock(8470)");
    EXPECT_NO_THROW(OpenPostgres(address, Cloud::MissingTables::Refuse));
}

TEST(CloudPostgresTest, AServerStartsWhileOthersServe)
{
    const std::string address = NewPostgresSchema();
    if (address.empty())
        GTEST_SKIP() << "./test starts the database for this";
    const auto one = OpenPostgres(address);
    const auto other = OpenPostgres(address);
    // A transaction that reads all marks after this would conflict with these two.
    one->Begin();
    one->Run("SELECT name FROM accounts WHERE name_key = 'ann'");
    one->Run("INSERT INTO marks VALUES ('teams')");
    one->Run("INSERT INTO rooms VALUES ('a/', 1, 1)");
    other->Begin();
    other->Run("INSERT INTO accounts VALUES ('ann', 'Ann', 'a', '')");
    other->Run("COMMIT");
    // Opening the database waits for the first transaction, which has written to the table of rooms.
    auto next = std::async(std::launch::async, [&] { return OpenPostgres(address); });
    next.wait_for(std::chrono::milliseconds(300));
    one->Run("COMMIT");
    EXPECT_NO_THROW(next.get());
}

TEST(CloudFileTest, AFileThatIsDamagedOrNewerIsLeftAloneAndNoneHoldsASecret)
{
    const TemporaryFolder folder;
    const auto file = folder.Path() / "cloud.db";
    CloudOptions options = PackagedCloudOptions(ResourceFolder());
    options.OpenDatabase = [&] { return OpenSqlite(file); };
    options.IsHashCheap = true;
    const auto createAccount = [&]
    {
        CloudAnswer answer;
        CloudCore(options).Handle(
            {.Path = "/v1/account", .Body = R"({"name":"Ann","phrase":"my secret words","create":true})"},
            [&](CloudAnswer given) { answer = given; });
        return answer;
    };
    const std::string token = Json::Parse(createAccount().Body).At("token").AsText();
    for (const std::string& secret : {token, {"my secret words"}})
        EXPECT_EQ(ReadWholeFile(file)->find(secret), std::string::npos);

    OpenSqlite(file)->Run("UPDATE schema_number SET number = 99");
    for (const std::string& text : {*ReadWholeFile(file), std::string(9000, 'x')})
    {
        WriteWholeFile(file, text);
        EXPECT_EQ(createAccount().Status, 503);
        EXPECT_TRUE(ReadWholeFile(file) == text);
    }
}

TEST(CloudFileTest, AFullDiskIsToldOnceAndIsNotOverWhileOnlyReadingWorks)
{
    Cloud::IDatabase* opened = nullptr;
    const TemporaryFolder folder;
    std::vector<std::string> log;
    CloudOptions options = PackagedCloudOptions(ResourceFolder());
    options.OpenDatabase = [&]
    {
        // There would be no space to open a second connection.
        EXPECT_FALSE(opened);
        auto database = OpenSqlite(folder.Path() / "cloud.db");
        opened = database.get();
        opened->Run("PRAGMA max_page_count = 1");
        return database;
    };
    options.Log = [&](const std::string& sentence) { log.push_back(sentence); };
    CloudCore core(options);
    const Json large = Json::Parse(R"({"a":")" + std::string(100'000, 'x') + "\"}");
    for (int i = 0; i < 5; ++i)
    {
        EXPECT_ANY_THROW(core.WriteDocument("teams/a", large));
        EXPECT_FALSE(core.ReadDocument("teams/a"));
    }
    const auto read = [&]
    {
        std::this_thread::sleep_for(std::chrono::milliseconds(1100));
        EXPECT_FALSE(core.ReadDocument("teams/a"));
    };
    read();
    EXPECT_EQ(log, std::vector<std::string>{"The database file cannot be used: database or disk is full."});
    opened->Run("PRAGMA max_page_count = 1000000");
    read();
    EXPECT_EQ(log.back(), "The database works again.");
    EXPECT_TRUE(opened->Run("SELECT 1 FROM marks").empty());
}

class CloudFullDiskTest : public CoreFixture
{
};
INSTANTIATE_TEST_SUITE_P(Cloud, CloudFullDiskTest, testing::Values("Sqlite"));

TEST_P(CloudFullDiskTest, WhoSharesACommitWithAWriteThatFailsIsAnsweredAllTheSame)
{
    const TemporaryFolder folder;
    Options.OpenDatabase = [&] { return OpenSqlite(folder.Path() / "cloud.db"); };
    Start();
    const User guest = Anonymous();
    const std::string counter = R"("path":"passed_levels/en/levels/level_1/counters/counter_0")";
    Ask(guest, "put", "{" + counter + R"(,"body":{"Value":0}})");

    Options.Log = [](const std::string&) {};
    Options.DatabaseThreads = 1;
    Options.HasOtherPlayers = false;
    const std::string report = R"({"event_id":")" + std::string(200'000, 'x') + "\"}";
    const std::pair<const char*, std::string> requests[] = {
        {"/v1/get", "{" + counter + "}"}, {"/v1/get", "{" + counter + "}"},
        {"/v1/get", "{" + counter + "}"}, {"/v1/increment", "{" + counter + R"(,"field":"Value","by":1})"},
        {"/v1/get", "{" + counter + "}"}, {"/events/", report},
        {"/v1/get", "{" + counter + "}"}};
    const std::pair<const char*, const char*> cases[] = {
        {"PRAGMA max_page_count = 1", "200 0; 200 0; 200 0; 200; 200 1; 503 Unavailable; 200 1; "},
        // Any other fault closes the connection and fails all requests that share the commit, usually the first four.
        {"CREATE TEMP TRIGGER fault BEFORE INSERT ON documents BEGIN SELECT RAISE(FAIL, ''); END",
         "503 Unavailable; 200 1; 201; 200 1; "}};
    for (const auto& [fault, expected] : cases)
    {
        std::promise<void> asked;
        Options.OpenDatabase = [&, haveAllAsked = std::shared_future(asked.get_future())]
        {
            haveAllAsked.wait();
            auto database = OpenSqlite(folder.Path() / "cloud.db");
            database->Run(fault);
            return database;
        };
        Core.emplace(Options);
        std::vector<std::shared_ptr<Reply>> replies;
        for (const auto& [path, body] : requests)
            replies.push_back(Begin({.Path = path, .Authorization = "Bearer " + guest.Token, .Body = body}));
        asked.set_value();
        Core->Close();
        std::string told;
        for (const auto& reply : replies)
        {
            const Json* body = reply->Body.Find("body");
            told += reply->Outcome() + (body ? " " + body->At("Value").NumberText() : "") + "; ";
        }
        EXPECT_TRUE(told.ends_with(expected)) << told;
    }
}

TEST(CloudFileTest, ARunningServerTurnsToTheFileThatIsPutInPlaceOfItsOwn)
{
    const TemporaryFolder folder;
    const TemporaryFolder backups;
    const std::string copy = backups.Path() / "copy";
    CloudOptions options = PackagedCloudOptions(ResourceFolder());
    options.OpenDatabase = [&] { return OpenSqlite(folder.Path() / "cloud.db"); };
    options.DatabaseThreads = 1;
    CloudCore core(options);
    core.WriteDocument("teams/a", Json::Parse(R"({"a":1})"));
    options.OpenDatabase()->Run("VACUUM INTO $1", {copy});
    core.WriteDocument("teams/a", Json::Parse(R"({"a":2})"));
    for (const char* file : {"cloud.db", "cloud.db-wal", "cloud.db-shm"})
        std::filesystem::remove(folder.Path() / file);
    std::filesystem::copy(copy, folder.Path() / "cloud.db");
    const auto isOld = [&] { return core.ReadDocument("teams/a")->At("a") == 1; };
    for (int i = 0; i < 100 && !isOld(); ++i)
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
    EXPECT_TRUE(isOld());
}
