#include "base/files/TemporaryFolder.h"
#include "base/hashes/Gzip.h"
#include "cloud/server/Certificate.h"
#include "cloud/server/Port.h"
#include "FrameFixture.h"
#include "services/web/CurlHttpClient.h"
#include "services/web/ScriptedHttpClient.h"
#include "services/web/SmallServer.h"

#include <array>
#include <csignal>
#include <curl/curl.h>
#include <net/if.h>
#include <openssl/ssl.h>
#include <poll.h>
#include <sched.h>
#include <sys/ioctl.h>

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

TEST_F(HttpClientTest, AnAnswerCannotFillTheMemory)
{
    const std::string packed = Gzip(std::string(17 << 20, ' '));
    std::string headersAtTheEnd = "HTTP/1.1 200 OK\r\nTransfer-Encoding: chunked\r\n\r\n0\r\n";
    for (int i = 0; i < 2000; ++i)
        headersAtTheEnd += "X: " + std::string(1000, 'x') + "\r\n";
    for (const std::string& answer :
         {"HTTP/1.1 200 OK\r\nContent-Encoding: gzip\r\nContent-Length: " + std::to_string(packed.size()) + "\r\n\r\n" +
              packed,
          headersAtTheEnd + "\r\n"})
    {
        const SmallServer server({answer});
        CurlHttpClient client;
        EXPECT_EQ(Wait(client.Get(Request(server.Url()))).Result, HttpResult::DataError);
    }
}

TEST_F(HttpClientTest, AKeyAndABodyStayWithTheirServer)
{
    const std::string ok = "HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok";
    const auto redirect = [](const std::string& place)
    { return "HTTP/1.1 307 Moved\r\nLocation: " + place + "\r\nContent-Length: 0\r\n\r\n"; };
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

TEST_F(HttpClientTest, AProxyIsAskedOnlyForOtherMachinesAndNamedWhenItRefuses)
{
    const SmallServer server({"HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok"});
    const SmallServer proxy({"HTTP/1.1 403 Forbidden\r\nContent-Length: 0\r\n\r\n"});
    for (const char* name : {"http_proxy", "https_proxy"})
        setenv(name, proxy.Url().c_str(), true);
    CurlHttpClient client;
    EXPECT_EQ(Wait(client.Get(Request(server.Url()))).Body, "ok");
    EXPECT_NE(Wait(client.Get(Request("https://cove.example"))).Error.find("proxy"), std::string::npos);
    for (const char* name : {"http_proxy", "https_proxy"})
        unsetenv(name);
}

TEST_F(HttpClientTest, NothingIsSentTwice)
{
    const std::string kept = "HTTP/1.1 200 OK\r\nConnection: keep-alive\r\nContent-Length: 2\r\n\r\nok";
    const SmallServer server({kept, "", kept});
    CurlHttpClient client;
    HttpRequest request = Request(server.Url());
    request.Body = "points=1";
    EXPECT_EQ(Wait(client.Post(request)).Body, "ok");
    // The server has received this one, but the connection ends before the answer.
    EXPECT_EQ(Wait(client.Post(request)).Result, HttpResult::ConnectionError);
    EXPECT_EQ(server.Requests().size(), 2u);
    EXPECT_EQ(Wait(client.Post(request)).Body, "ok");
}

TEST_F(HttpClientTest, AServerMayLeaveBetweenTwoRequests)
{
    const TemporaryFolder folder;
    const std::string pin = Certificate::LoadOrCreate(folder.Path()).Pin();
    const std::string file = folder.Path() / "server.pem";
    const Port port = Port::Open("127.0.0.1:0");
    std::signal(SIGPIPE, SIG_IGN);
    std::atomic<int> goodbyes = 0;
    std::jthread server(
        [&]
        {
            SSL_CTX* const context = SSL_CTX_new(TLS_server_method());
            SSL_CTX_use_certificate_file(context, file.c_str(), SSL_FILETYPE_PEM);
            SSL_CTX_use_PrivateKey_file(context, file.c_str(), SSL_FILETYPE_PEM);
            for (pollfd waiting{port.Socket, POLLIN, 0}; goodbyes < 2 && poll(&waiting, 1, 20'000) == 1; ++goodbyes)
            {
                const int client = accept(port.Socket, nullptr, nullptr);
                SSL* const tls = SSL_new(context);
                SSL_set_fd(tls, client);
                char request[4096];
                if (SSL_accept(tls) == 1 && SSL_read(tls, request, sizeof(request)) > 0)
                    SSL_write(tls, "HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok", 40);
                SSL_shutdown(tls);
                SSL_free(tls);
                close(client);
            }
            SSL_CTX_free(context);
            close(port.Socket);
        });
    CurlHttpClient client;
    client.Pin("https://" + port.Name(), pin);
    EXPECT_EQ(Wait(client.Post(Request("https://" + port.Name()))).Body, "ok");
    while (goodbyes == 0)
        std::this_thread::yield();
    EXPECT_EQ(Wait(client.Post(Request("https://" + port.Name()))).Body, "ok");
}

TEST_F(HttpClientTest, RequestsDoNotWaitOnANetworkThatTheMachineHasLeft)
{
    bool isAllowed = false;
    // Only this thread and those that it starts are in the new network.
    std::thread(
        [&]
        {
            const bool isAlone = unshare(CLONE_NEWNET) == 0;
            const int control = socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC, 0);
            ifreq device{.ifr_ifrn = {"lo"}};
            device.ifr_flags = IFF_UP;
            isAllowed = isAlone && ioctl(control, SIOCSIFFLAGS, &device) == 0;
            if (!isAllowed)
                return void(close(control));
            const auto moveTo = [&](const char* address)
            {
                const sockaddr_in own{.sin_family = AF_INET, .sin_addr = {inet_addr(address)}};
                memcpy(&device.ifr_addr, &own, sizeof(own));
                EXPECT_EQ(ioctl(control, SIOCSIFADDR, &device), 0);
            };
            moveTo("10.0.0.1");

            const std::string kept = "HTTP/1.1 200 OK\r\nConnection: keep-alive\r\nContent-Length: 2\r\n\r\nok";
            const SmallServer server({kept}, "10.0.0.1");
            HttpTransfers transfers;
            const auto end = [](const HttpTransfers::ScopedTransfer& transfer)
            {
                for (int i = 0; i < 10'000 && !transfer.IsDone(); ++i)
                    std::this_thread::sleep_for(std::chrono::milliseconds(1));
                return transfer.IsDone() ? transfer.Transfer().Result : HttpResult::DataError;
            };
            HttpRequest request = Request(server.Url());
            request.Method = HttpMethod::Post;
            EXPECT_EQ(end({transfers, request, ""}), HttpResult::Success);
            const HttpTransfers::ScopedTransfer unanswered(transfers, request, "");
            while (server.Requests().size() < 2)
                std::this_thread::sleep_for(std::chrono::milliseconds(1));

            moveTo("11.0.0.1");
            close(control);
            EXPECT_EQ(end(unanswered), HttpResult::ConnectionError);
        })
        .join();
    if (!isAllowed)
        GTEST_SKIP() << "Only root may give this machine another address.";
}

TEST_F(HttpClientTest, ASleepEndsNothingThatHasTheNumberOfAnEarlierConnection)
{
    // Has room for one connection, and answers no other.
    const int server = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    const int guest = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    listen(server, 0);
    sockaddr_in address{};
    socklen_t size = sizeof(address);
    getsockname(server, reinterpret_cast<sockaddr*>(&address), &size);
    connect(guest, reinterpret_cast<sockaddr*>(&address), size);

    OpenSockets sockets;
    CURL* const transfer = curl_easy_init();
    sockets.Watch(transfer);
    curl_easy_setopt(transfer, CURLOPT_URL, ("http://127.0.0.1:" + std::to_string(ntohs(address.sin_port))).c_str());
    curl_easy_setopt(transfer, CURLOPT_TIMEOUT_MS, 20L);
    EXPECT_EQ(curl_easy_perform(transfer), CURLE_OPERATION_TIMEDOUT);
    curl_easy_cleanup(transfer);

    std::array<std::array<int, 2>, 20> others{};
    for (auto& pair : others)
        socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, pair.data());
    // The first call is like one after a sleep.
    sockets.EndDead();
    for (const auto& [one, other] : others)
    {
        EXPECT_EQ(send(one, "a", 1, MSG_NOSIGNAL), 1);
        close(one);
        close(other);
    }
    close(guest);
    close(server);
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
