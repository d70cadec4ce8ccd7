#pragma once

#include "cloud/database/Transaction.h"

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <deque>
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
};

// Runs jobs in transactions: on threads with a connection each, or without threads inside the call. A connection that
// has failed is opened anew for the next job.
class DatabaseWorkers
{
public:
    // The listener hears of all written documents, also of those of other processes.
    DatabaseWorkers(const CloudOptions& options, std::function<void(const DatabaseNews&)> onNews);
    ~DatabaseWorkers() { Stop(); }

    void Add(DatabaseJob job);
    size_t WaitingCount();
    // Finishes what waits; whatever comes later fails.
    void Stop();

private:
    using Connection = std::unique_ptr<IDatabase>;

    void Work(bool exchangesNews);
    void RunTogether(Connection& connection, std::vector<DatabaseJob>& jobs);
    void Begin(Connection& connection);
    // Answers the failures of the single jobs.
    std::vector<std::exception_ptr> Try(IDatabase& database, std::vector<DatabaseJob>& jobs, DatabaseNews& news);
    // Answers when it is due again.
    std::chrono::steady_clock::time_point ExchangeNews(Connection& connection);
    void NoteTrouble(const std::exception& error);

    const CloudOptions& _options;
    std::function<void(const DatabaseNews&)> _onNews;
    Connection _withoutThreads;
    std::atomic<bool> _isInTrouble = false;

    std::mutex _mutex;
    std::condition_variable _wake;
    std::deque<DatabaseJob> _waiting;
    std::vector<std::string> _untoldPaths;
    bool _isStopped = false;
    std::vector<std::thread> _threads;
};
}
