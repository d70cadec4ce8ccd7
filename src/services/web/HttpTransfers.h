#pragma once

#include "services/web/HttpClient.h"
#include "services/web/OpenSockets.h"

#include <atomic>
#include <deque>
#include <map>
#include <memory>
#include <mutex>
#include <thread>

// One transfer, shared by the game and the network thread. The game may read the result once IsDone is true.
struct HttpTransfer
{
    std::string Url;
    std::vector<std::string> Headers;
    HttpMethod Method = HttpMethod::Get;
    std::string RequestBody;
    bool FollowsRedirects = true;
    // The server's key, in the format of the network library. If empty, the server's certificate is checked as usual.
    std::string PinnedKey;
    double TimeLimit = 0;
    double IdleTimeLimit = 0;

    HttpResult Result = HttpResult::Success;
    int Code = 0;
    std::string Error;
    std::string WrongIssuer;
    std::string Body;

    std::atomic<float> Progress = 0;
    std::atomic<bool> IsCancelled = false;
    std::atomic<bool> IsDone = false;
};

// The thread that runs all transfers side by side.
class HttpTransfers
{
public:
    HttpTransfers();
    ~HttpTransfers();

    // A transfer that is cancelled when this object is destroyed.
    class ScopedTransfer
    {
    public:
        ScopedTransfer(HttpTransfers& transfers, const HttpRequest& request, std::string pinnedKey);
        ScopedTransfer(const ScopedTransfer&) = delete;
        ~ScopedTransfer();

        bool IsDone() const { return _transfer->IsDone; }
        float Progress() const { return _transfer->Progress; }
        HttpTransfer& Transfer() const { return *_transfer; }

    private:
        HttpTransfers& _transfers;
        std::shared_ptr<HttpTransfer> _transfer;
    };

private:
    class Connection;

    void RunThread();
    void StartNew();
    void EndFinished();
    void DropCancelled();

    void* _multi;
    std::mutex _mutex;
    std::deque<std::shared_ptr<HttpTransfer>> _new;
    // Only the thread touches these.
    std::map<void*, std::unique_ptr<Connection>> _connections;
    OpenSockets _sockets;
    std::atomic<bool> _isStopping = false;
    std::thread _thread;
};
