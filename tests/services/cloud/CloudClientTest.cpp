#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "cloud/ServerProcess.h"
#include "engine/frame/Wait.h"
#include "services/cloud/CloudClientFixture.h"
#include "services/cloud/transports/ServerCloudTransport.h"
#include "services/device/Device.h"
#include "services/web/CurlHttpClient.h"

#include <thread>

namespace
{
using CloudClientTest = CloudClientFixture;
using HeardTexts = std::vector<std::string>;

Callback<StoredDocument> RecordDocuments(HeardTexts& heard)
{
    return [&heard](const StoredDocument& stored) { heard.push_back(stored.Body ? stored.Body->Write() : "missing"); };
}

Callback<NodeSnapshot> RecordNodes(HeardTexts& heard)
{
    return [&heard](const NodeSnapshot& node)
    {
        heard.push_back(node.Error ? EnumName(*node.Error) : node.Value ? node.Value->Write() : "missing");
    };
}
}

TEST_F(CloudClientTest, ListenersOutlastALostConnectionAndAChangeOfUser)
{
    Phone& ann = AddPhone();
    Phone& bob = AddPhone();
    HeardTexts heard;
    ListenerHandle listening = ann.Client.Documents.Listen(Counter, RecordDocuments(heard));
    EXPECT_TRUE(heard.empty());
    AdvanceTime(1);
    Finish(ann.Client.Documents.Put(Counter, Json::Parse(R"({"Value":1})")));
    Finish(ann.Client.Documents.Increment(Counter, "Value", 1));
    EXPECT_EQ(heard, (HeardTexts{"missing", R"({"Value":1})", R"({"Value":2})"}));

    ann.Transport.IsUp = false;
    AdvanceTime(1);
    EXPECT_EQ(FailureOf(ann.Client.Documents.Get(Counter)), CloudErrorCode::Unavailable);
    Finish(bob.Client.Documents.Increment(Counter, "Value", 1));
    ann.Client.Auth.SignOut();
    ann.Transport.IsUp = true;
    Finish(ann.Client.Auth.SignInAnonymously());
    AdvanceTime(1);
    EXPECT_EQ(heard.back(), R"({"Value":3})");

    listening.Stop();
    const WriteResult late = Finish(bob.Client.Documents.Put(Counter, Json::Parse(R"({"Value":4})"), 1));
    EXPECT_TRUE(!late.IsDone && late.Newest.Body);
    EXPECT_TRUE(Finish(bob.Client.Documents.Put(Counter, Json::Parse(R"({"Value":4})"), late.Newest.Revision)).IsDone);
    AdvanceTime(1);
    EXPECT_EQ(heard.size(), 4u);
}

TEST_F(CloudClientTest, AScoreWrittenOfflineArrivesLaterOrIsTakenBack)
{
    Phone& ann = AddPhone();
    CloudTree& tree = ann.Client.Tree;
    const std::string week = "Tournament/" + Finish(tree.Get("Tournament/!Settings/CurrentWeek")).Value->AsText();
    const std::string user = week + "/Users/" + ann.Client.Auth.CurrentUser()->Id;
    HeardTexts scores, connected, strangers;
    const ListenerHandle listenings[] = {
        tree.Listen(user + "/Score", RecordNodes(scores)), tree.Listen(".info/connected", RecordNodes(connected)),
        tree.Listen(week + "/Users/another", RecordNodes(strangers))};
    AdvanceTime(1);
    Finish(tree.Set(user, Json::Parse(R"({"LeagueLast":"00_00","Score":0})")));
    EXPECT_EQ(Finish(tree.Get(user + "/RoomId")).Value, Json("r1"));
    EXPECT_EQ(Finish(tree.Get(week)).Error, CloudErrorCode::Denied);

    ann.Transport.IsOnline = false;
    tree.Set(user + "/Score", 5);
    const Task<> second = tree.Set(user + "/Score", 8);
    AdvanceTime(60);
    EXPECT_FALSE(second.IsEnded());
    ann.Transport.IsOnline = true;
    AdvanceTime(1);
    EXPECT_EQ(Core->ReadDocument("tree/" + user)->At("Score"), Json(8));

    // The device can still write for its first id.
    CloudAuth& auth = ann.Client.Auth;
    Finish(auth.SignIn(Finish(auth.OpenAccount("Ann", "sand and salt", true)).Token));
    EXPECT_EQ(FailureOf(tree.Set(user + "/Score", 8)), std::nullopt);
    auth.SignOut();
    const Task<> withoutUser = tree.Set(user + "/Score", 8);
    Finish(auth.SignInAnonymously());
    EXPECT_EQ(FailureOf(withoutUser), std::nullopt);

    tree.GoOffline();
    const Task<> tooLate = tree.Set(user + "/Score", 20);
    CloudAhead = TimeSpan::FromDays(8);
    AdvanceTime(1);
    tree.GoOnline();
    EXPECT_EQ(FailureOf(tooLate), CloudErrorCode::Denied);
    AdvanceTime(1);
    EXPECT_EQ(scores, (HeardTexts{"missing", "0", "8", "20", "8"}));
    EXPECT_EQ(connected, (HeardTexts{"true", "false", "true", "false", "true"}));
    EXPECT_EQ(strangers, HeardTexts{"Denied"});
    EXPECT_NEAR(double(Finish(tree.Get(".info/serverTimeOffset")).Value->AsInt64()), 8 * 86400e3, 1000);
}

TEST_F(CloudClientTest, ASessionIsShownOnlyToItsOwnCloudAndDroppedWhenThatHasEndedIt)
{
    const TemporaryFolder folder;
    Phone& ann = Phones.emplace_back(Core, Time);
    ann.Transport.SessionsFile = folder.Path() / CloudTransport::SessionsFileName;
    Finish(ann.Client.Auth.SignInAnonymously());
    using std::filesystem::perms;
    EXPECT_EQ(
        std::filesystem::status(ann.Transport.SessionsFile).permissions(), perms::owner_read | perms::owner_write);

    CloudClientParts twin(ann.Transport, Time);
    EXPECT_EQ(twin.Auth.CurrentUser()->Id, ann.Client.Auth.CurrentUser()->Id);
    Finish(twin.Auth.SignInAnonymously());
    EXPECT_EQ(FailureOf(ann.Client.Documents.Get(Counter)), CloudErrorCode::SignedOut);
    EXPECT_FALSE(ann.Client.Auth.CurrentUser());

    // Earlier versions knew a server with a key by its address. Now it can move, and another may take its place.
    const std::string address = ann.Transport.Address;
    ann.Transport.Key = "a key";
    const std::string token = CloudSession(ann.Transport).LastToken();
    EXPECT_NE(token, "");
    ann.Transport.Address = "https://another.example.org";
    EXPECT_EQ(CloudSession(ann.Transport).LastToken(), token);
    ann.Transport.Key = "another key";
    ann.Transport.Address = address;
    EXPECT_EQ(CloudSession(ann.Transport).LastToken(), "");
    twin.Auth.Forget();
    EXPECT_FALSE(std::filesystem::exists(ann.Transport.SessionsFile));
}

TEST_F(CloudClientTest, WhatAStrangerAnswersIsNoAnswer)
{
    struct StrangeTransport : CloudTransport
    {
        Task<CloudAnswer> Send(CloudRequest, double, CancelToken token) override
        {
            co_await Wait::NextFrame(token);
            co_return Answer;
        }
        bool HasNetwork() const override { return true; }

        CloudAnswer Answer;
    };
    StrangeTransport transport;
    transport.Address = "https://cloud.example.org";
    CloudClientParts client(transport, Time);
    std::string endlessList = R"({"now":1772445600000,"revision":1,"body":{"a":[[0)";
    std::string manyLists = endlessList;
    for (int i = 1; i < 60'000; ++i)
    {
        endlessList += i < 12'000 ? ",0" : "";
        manyLists += i % 5'000 ? ",0" : "],[0";
    }
    endlessList += "]]}}";
    manyLists += "]]}}";
    const std::string endlessText =
        R"({"now":1772445600000,"revision":1,"body":{"a":")" + std::string(2'000'000, 'x') + R"("}})";
    for (const char* body :
         {endlessList.c_str(), manyLists.c_str(), endlessText.c_str(), "<html>", "[]", R"({"error":5})",
          R"({"revision":1,"body":null})", R"({"now":"noon","revision":1,"body":null})",
          R"({"now":9223372036854775807,"revision":1,"body":null})",
          R"({"now":-9223372036854775808,"error":"Denied"})"})
    {
        transport.Answer = {200, body};
        EXPECT_EQ(FailureOf(client.Documents.Get(Counter)), CloudErrorCode::Unavailable) << body;
        Step();
    }
    transport.Answer.Body = R"({"now":1772445600000,"revision":1,"body":null})";
    EXPECT_EQ(FailureOf(client.Documents.Get(Counter)), std::nullopt);
    EXPECT_EQ(client.Connection.ServerNow().Year(), 2026);
}

TEST(ServerAddressTest, PlainAddressesLeadOnlyToThisMachine)
{
    const std::string key(64, 'a');
    const ServerAddress address = ServerAddress::Parse("https://[2001:db8::1]:8470/#" + key);
    EXPECT_EQ(address.Url + " " + address.Key, "https://[2001:db8::1]:8470 " + key);
    EXPECT_TRUE(ServerAddress::Parse("http://127.0.0.1:80").IsOnThisMachine);
    for (const char* bad :
         {"cove", "http://example.org", "http://127.0.0.1.example.org", "http://localhost@example.org",
          "https://example.org/#abc"})
        EXPECT_THROW(ServerAddress::Parse(bad), ArgumentError) << bad;
}

TEST_F(CloudClientTest, TwoClientsMeetAtTheRealServerAndOutlastItsRestart)
{
    struct Remote
    {
        Remote(const std::string& address, Clocks& clocks)
            : Transport(ServerAddress::Parse(address), Web, Hardware),
              Client(Transport, clocks)
        {
        }

        Device Hardware;
        CurlHttpClient Web;
        ServerCloudTransport Transport;
        CloudClientParts Client;
    };
    const auto waitFor = [this](const std::function<bool()>& condition)
    {
        for (int i = 0; i < 10'000 && !condition(); ++i, Step(0.02))
            std::this_thread::sleep_for(std::chrono::milliseconds(2));
        return condition();
    };
    const auto works = [&](const auto& task) { return waitFor([&] { return task.IsEnded(); }) && !FailureOf(task); };

    const TemporaryFolder data;
    std::optional<ServerProcess> server(std::vector<std::string>{"--data", data.Path(), "--listen", "127.0.0.1:0"});
    const std::string address = server->Address(), hotelFile = data.Path() / "hotel.pem";
    ASSERT_EQ(
        std::system(("openssl req -x509 -newkey ec -pkeyopt ec_paramgen_curve:P-256 -nodes -subj /CN=Hotel -keyout " +
                     hotelFile + " -out " + hotelFile + " 2>/dev/null")
                        .c_str()),
        0);
    const ServerProcess hotel(
        {"--data", data.Path() / "hotel", "--listen", "127.0.0.1:0", "--certificate", hotelFile, "--key", hotelFile});
    const auto withWrongKey = [](const std::string& joined)
    { return joined.substr(0, joined.size() - 64) + std::string(64, '0'); };
    Remote ann(address, Time), bob(address, Time), fooled(withWrongKey(address), Time),
        inHotel(withWrongKey(hotel.Address()), Time);
    ASSERT_TRUE(works(ann.Client.Auth.SignInAnonymously()) && works(bob.Client.Auth.SignInAnonymously()));
    for (Remote* remote : {&fooled, &inHotel})
    {
        EXPECT_FALSE(works(remote->Client.Auth.SignInAnonymously()));
        EXPECT_EQ(remote->Transport.IsServerForeign, remote == &fooled);
    }

    HeardTexts heard, keys;
    const ListenerHandle listening = ann.Client.Documents.Listen(Counter, RecordDocuments(heard));
    bob.Client.Configuration.SetUpdateListener([&](const RemoteUpdate& update) { keys = update.Keys; });
    EXPECT_TRUE(works(bob.Client.Configuration.Fetch(0)));
    EXPECT_TRUE(works(bob.Client.Documents.Put(Counter, Json::Parse(R"({"Value":1})"))));
    EXPECT_TRUE(waitFor([&] { return !heard.empty() && heard.back() == R"({"Value":1})"; }));

    const std::string port = "127.0.0.1:" + std::to_string(server->Port());
    server.reset();
    EXPECT_TRUE(waitFor([&] { return !ann.Client.Connection.IsConnected(); }));
    EXPECT_FALSE(ann.Transport.IsServerForeign);
    server.emplace(std::vector<std::string>{"--data", data.Path(), "--listen", port});
    WriteWholeFile(data.Path() / "value.txt", "7");
    const std::string key = "welcome_gift_coins";
    EXPECT_EQ(ServerProcess({"--data", data.Path(), "--set", key, data.Path() / "value.txt"}).End(0), 0);
    EXPECT_TRUE(works(bob.Client.Documents.Increment(Counter, "Value", 1)));
    EXPECT_TRUE(waitFor([&] { return heard.back() == R"({"Value":2})" && keys == HeardTexts{key}; }));
}
