#include "FrameFixture.h"
#include "services/web/CurlHttpClient.h"
#include "services/web/ScriptedHttpClient.h"
#include "services/web/SmallServer.h"

namespace
{
class HttpClientTest : public FrameFixture
{
protected:
    static HttpRequest Request(const std::string& url, double timeLimit = 20)
    {
        HttpRequest request;
        request.Url = url;
        request.TimeLimit = timeLimit;
        return request;
    }

    HttpResponse Wait(const Task<HttpResponse>& task)
    {
        for (int i = 0; i < 20'000 && !task.IsEnded(); ++i)
        {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            Step(0.001);
        }
        return task.Result();
    }
};
}

TEST_F(HttpClientTest, ANetworkTransferHasFourEnds)
{
    const SmallServer server(
        {"HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nhello", "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n",
         "HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\nhello"});
    CurlHttpClient client;
    const auto first = client.Get(Request(server.Url()));
    EXPECT_FALSE(first.IsEnded());
    EXPECT_EQ(Wait(first).Body, "hello");

    const HttpResponse missing = Wait(client.Get(Request(server.Url())));
    EXPECT_EQ(missing.Result, HttpResult::ProtocolError);
    EXPECT_EQ(missing.Code, 404);
    EXPECT_NE(missing.Error.find("404"), std::string::npos);

    EXPECT_EQ(Wait(client.Get(Request(server.Url()))).Result, HttpResult::DataError);
    // From now on the server does not answer.
    const HttpResponse late = Wait(client.Get(Request(server.Url(), 0.05)));
    EXPECT_EQ(late.Result, HttpResult::ConnectionError);
    EXPECT_NE(late.Error, "");
    EXPECT_EQ(Wait(client.Get(Request("file:///etc/passwd"))).Result, HttpResult::ConnectionError);

    // One request is cancelled, and the other is still running when the client is destroyed.
    CancelSource source;
    const auto cancelled = client.Get(Request(server.Url()), source.Token());
    const auto left = client.Get(Request(server.Url()));
    Step();
    source.Cancel();
    EXPECT_EQ(cancelled.Status(), TaskStatus::Cancelled);
}

TEST_F(HttpClientTest, AKeyAndABodyStayWithTheirServer)
{
    const std::string ok = "HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: 2\r\n\r\nok";
    const auto redirect = [](const std::string& place)
    { return "HTTP/1.1 307 Moved\r\nLocation: " + place + "\r\nConnection: close\r\nContent-Length: 0\r\n\r\n"; };
    const SmallServer other({ok});
    const SmallServer own({redirect("/b"), ok, redirect(other.Url()), redirect("/b"), redirect(other.Url())});
    CurlHttpClient client;
    HttpRequest request = Request(own.Url());
    request.Headers = {{"Api-Key", "secret"}};
    request.Body = std::string("a\0b", 3);

    EXPECT_EQ(Wait(client.Post(request)).Body, "ok");
    const std::string moved = own.Requests().at(1);
    EXPECT_TRUE(moved.starts_with("POST /b ") && moved.ends_with(request.Body) && moved.find("secret") != moved.npos);

    const HttpResponse refused = Wait(client.Get(request));
    EXPECT_EQ(refused.Result, HttpResult::ProtocolError);
    EXPECT_EQ(refused.Code, 307);
    EXPECT_TRUE(own.Requests().at(2).starts_with("GET /a ") && own.Requests().at(2).ends_with(request.Body));
    EXPECT_TRUE(other.Requests().empty());

    request.FollowsRedirects = false;
    EXPECT_EQ(Wait(client.Post(request)).Code, 307);
    // A plain download may be redirected to any server.
    EXPECT_EQ(Wait(client.Get(Request(own.Url()))).Body, "ok");
}

TEST_F(HttpClientTest, AScriptedServerAnswersInALaterFrame)
{
    ScriptedHttpClient client;
    client.Handle(
        "https://a/", [](const HttpRequest& request) { return ScriptedHttpClient::Ok("root " + request.Url); });
    client.Handle("https://a/deep/", [](const HttpRequest&) { return ScriptedHttpClient::Status(503); });
    const auto answer = client.Get(Request("https://a/b"));
    EXPECT_FALSE(answer.IsEnded());
    Step();
    EXPECT_EQ(answer.Result().Body, "root https://a/b");
    EXPECT_EQ(Wait(client.Get(Request("https://a/deep/x"))).Code, 503);
    EXPECT_EQ(Wait(client.Get(Request("https://b/"))).Result, HttpResult::ConnectionError);

    client.SetDelay(5);
    const auto late = client.Get(Request("https://a/", 3));
    Step();
    Step(2);
    EXPECT_FALSE(late.IsEnded());
    Step(1);
    EXPECT_EQ(late.Result().Result, HttpResult::ConnectionError);

    client.SetDelay(0);
    client.SetOnline(false);
    EXPECT_EQ(Wait(client.Get(Request("https://a/"))).Result, HttpResult::ConnectionError);
}
