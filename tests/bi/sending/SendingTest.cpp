#include "bi/BiClientFixture.h"
#include "services/web/CurlHttpClient.h"
#include "services/web/SmallServer.h"

#include <malloc.h>

namespace
{
class BiSendingTest : public BiClientFixture
{
protected:
    // A client that sends the event "test" only, with these values in its configuration.
    void StartWith(const std::string& values = "", HttpClient* web = nullptr)
    {
        Build(web);
        Client->SetConfig("{" + values + R"("EventList":["test"]})").Init({}, "", {});
    }

    int64_t BytesOnDisk() const
    {
        int64_t bytes = 0;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(PathOf("BI")))
            bytes += entry.is_regular_file() ? int64_t(entry.file_size()) : 0;
        return bytes;
    }
};
}

TEST_F(BiSendingTest, TheAnswerDecidesWhetherAnEventIsTriedAgain)
{
    constexpr int timeOut = 0;
    const std::pair<int, bool> answers[] = {{200, false}, {204, false}, {400, false}, {401, true},
                                            {429, true},  {499, true},  {500, false}, {501, true},
                                            {503, true},  {599, true},  {600, false}, {timeOut, true}};
    StartWith();
    for (const bool isBatch : {false, true})
    {
        for (const auto& [status, isKept] : answers)
        {
            Stored.clear();
            Answer = status;
            Web.SetDelay(status == timeOut ? 11 : 0);
            if (isBatch)
                Client->SendEvents({{"test", {}}, {"refused", {}}});
            else
                Client->SendEvent("test", {});
            Run(30);
            Answer = 201;
            Web.SetDelay(0);
            Run(20);
            EXPECT_EQ(Stored.size(), isKept ? 1u : 0u) << status << " in a batch: " << isBatch;
            EXPECT_EQ(FileText("BI/Events/0") + FileText("BI/CacheBucket/Events/-1"), "");
        }
    }
    EXPECT_EQ(Errors, Texts());
}

TEST_F(BiSendingTest, ABatchWaitsForMoreUnlessItIsFull)
{
    // Each record counts as 14 bytes, so two of them fill a batch.
    PutFile("BI/Events/0", "{\"n\":1}\n{\"n\":2}\nnot a record\n\n{\"n\":3}\n{\"large\":\"than a batch\"}\n[4]\n");
    PutFile("BI/CacheBucket/Events/-1", "{\"n\":5}\n");
    StartWith(R"("BatchSize":28,)");
    Run(0.3);
    EXPECT_EQ(Posts, Texts{R"([{"n":1},{"n":2}])"});
    Run(1.6);
    EXPECT_EQ(Posts.size(), 1u);
    Run(4.9);
    EXPECT_EQ(Posts, (Texts{R"([{"n":1},{"n":2}])", R"([{"n":3}])", R"([{"large":"than a batch"}])"}));
    Run(3);
    EXPECT_EQ(Posts.back(), R"([{"n":5}])");
    EXPECT_EQ(FileText("BI/Events/0"), "");

    // Later events do not restart the countdown, and in test mode each record has a line of its own.
    StartWith(R"("BatchSize":51200,)");
    Client->SetIsTest(true);
    Posts.clear();
    Client->SendEvents({{"test", {}}});
    Run(1.5);
    Client->SendEvents({{"test", {}}});
    Run(0.8);
    ASSERT_EQ(Posts.size(), 1u);
    EXPECT_EQ(std::ranges::count(Posts[0], '\n'), 1);
}

TEST_F(BiSendingTest, AnAttemptThatThrowsIsLoggedOnceAndTriedAgain)
{
    bool isBroken = true;
    Web.Handle(
        "https://bi/event",
        [&](const HttpRequest& request) { return isBroken ? throw InvalidState("broken") : Receive(request); });
    StartWith();
    Client->SendEvent("test", {});
    Run(20);
    isBroken = false;
    Run(5);
    EXPECT_EQ(Stored.size(), 1u);
    EXPECT_EQ(Errors, Texts{"broken"});
}

TEST_F(BiSendingTest, ALongTimeOfflineFillsNeitherDiskNorMemory)
{
    // With the real limits this test takes some twenty seconds.
    const int scale = std::getenv("TESSARINE_LONG") ? 1 : 16;
    const int events = 20'000 / scale;
    StartWith("\"EventsStorageTotalSize\":" + std::to_string(10 * 1024 * 1024 / scale) + ",");
    Client->SetLogFunc({});
    Web.SetOnline(false);
    int64_t memoryAtHalf = 0;
    for (int number = 1; number <= events; ++number)
    {
        Client->SendEvent("test", Json::Parse("{\"n\":" + std::to_string(number) + "}"));
        Run(0.1);
        Accepted.clear();
        if (number == events / 2)
            memoryAtHalf = int64_t(mallinfo2().uordblks);
    }
    // The scripted network remembers every address, which takes some memory for each event.
    EXPECT_LT(int64_t(mallinfo2().uordblks) - memoryAtHalf, 100'000 + 150 * events);
    EXPECT_LT(BytesOnDisk(), 21 * 1024 * 1024 / scale);

    Web.SetOnline(true);
    Run(2000 / scale);
    ASSERT_GT(Stored.size(), size_t(events / 2));
    EXPECT_LT(Stored.size(), size_t(events));
    EXPECT_EQ(DataOf(Stored.back()), "{\"n\":" + std::to_string(events) + "}");
    EXPECT_LT(BytesOnDisk(), 2000);
}

TEST_F(BiSendingTest, ARealServerUnpacksTheSameRecord)
{
    // The look-up of the country may come first or second.
    const std::string created = "HTTP/1.1 201 Created\r\nContent-Length: 0\r\n\r\n";
    const SmallServer server({created, created});
    CurlHttpClient web;
    Host = server.Url();
    StartWith("", &web);
    Client->SendEvent("test", Json::Parse(R"({"word":"море"})"));
    for (int wait = 0; wait < 20'000 && !CountLogged("Sent event"); ++wait)
    {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        Step(0.001);
    }
    EXPECT_EQ(CountLogged("Sent event: status code = Success, response code = 201"), 1);

    const Texts requests = server.Requests();
    const auto post = std::ranges::find_if(requests, [](auto& text) { return text.starts_with("POST /a/event "); });
    ASSERT_NE(post, requests.end());
    EXPECT_NE(post->find("Content-Encoding: gzip"), std::string::npos);
    EXPECT_EQ(Gunzip(post->substr(post->find("\r\n\r\n") + 4), 10'000), Accepted.back().Write());
    Client.reset();
}
