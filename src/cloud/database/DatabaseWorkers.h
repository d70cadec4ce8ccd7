#pragma once

#include "cloud/AddressLimits.h"
#include "cloud/database/Transaction.h"
#include "cloud/JobQueue.h"

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <exception>
#include <mutex>
#include <thread>

namespace Cloud
{
struct DatabaseJob
{
    // What throws has changed nothing.
    std::function<void(Transaction&)> Work;
    // After the commit, or with the reason why there was none.
    std::function<void(std::exception_ptr failure)> Done;
    // The address that has asked; empty for this machine and for the cloud's own work.
    std::string Caller;
    // Many of these change the same documents at the same time. They run one after the other and share their commits,
    // in place of being in conflict.
    bool IsContested = false;
};

// Runs jobs in transactions: on threads with a connection each, or without threads inside the call. A connection that
// has failed is opened anew for the next job.
class DatabaseWorkers
{
public:
    // The listener hears of all written documents, also of those of other processes.
    DatabaseWorkers(
        const CloudOptions& options, AddressLimits& limits, std::function<void(const DatabaseNews&)> onNews);
    ~DatabaseWorkers() { Stop(); }

    void Add(DatabaseJob job);
    size_t WaitingCount();
    // Finishes what waits; whatever comes later fails.
    void Stop();

private:
    using Connection = std::unique_ptr<IDatabase>;
    struct Line
    {
        JobQueue<DatabaseJob> Waiting;
        std::condition_variable Wake;
    };

    void Work(Line& line, bool exchangesNews);
    // Those that wait join them, as long as the first need not wait for it.
    void RunTogether(
        Connection& connection, Line& line, std::vector<DatabaseJob>& jobs,
        size_t mostTogether = std::numeric_limits<size_t>::max());
    // After a commit for which there was no room: alone, all who only read succeed.
    void RunEach(Connection& connection, Line& line, const std::vector<DatabaseJob>& jobs);
    void Begin(Connection& connection, const Line& line);
    // Answers the failures of the single jobs.
    std::vector<std::exception_ptr> Try(
        IDatabase& database, Line& line, std::vector<DatabaseJob>& jobs, size_t mostTogether, DatabaseNews& news);
    bool TakeNext(Line& line, std::vector<DatabaseJob>& jobs);
    // Answers when it is due again.
    std::chrono::steady_clock::time_point ExchangeNews(Connection& connection);
    void NoteTrouble(const std::exception& error, Connection& connection);
    // On a full disk reading still works, and so may small writes; only a large one tells that the trouble is over.
    void TryAfterTrouble(Connection& connection);

    const CloudOptions& _options;
    AddressLimits& _limits;
    std::function<void(const DatabaseNews&)> _onNews;
    Connection _withoutThreads;
    std::atomic<bool> _isInTrouble = false;
    std::atomic<std::chrono::steady_clock::time_point> _lastTrouble{};

    std::mutex _mutex;
    Line _line;
    // With several connections the last one has this to itself.
    Line _contested;
    std::vector<std::string> _untoldPaths;
    bool _isStopped = false;
    std::vector<std::thread> _threads;
};
}
