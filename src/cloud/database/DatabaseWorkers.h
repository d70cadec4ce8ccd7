#pragma once

#include "cloud/database/JobQueue.h"

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <mutex>
#include <thread>

namespace Cloud
{
// Runs jobs in transactions: on threads with a connection each, or without threads inside the call. A connection that
// has failed is opened anew for the next job.
class DatabaseWorkers
{
public:
    // How long a job has kept its connection.
    using WorkListener = std::function<void(const std::string& caller, TimeSpan time)>;

    // The first listener hears of all written documents, also of those of other processes.
    DatabaseWorkers(const CloudOptions& options, std::function<void(const DatabaseNews&)> onNews, WorkListener onWork);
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
    // Answers the failures of the single jobs. Those that wait join them, as long as the first need not wait for it.
    std::vector<std::exception_ptr> Try(IDatabase& database, std::vector<DatabaseJob>& jobs, DatabaseNews& news);
    void TakeNext(std::vector<DatabaseJob>& jobs);
    // Answers when it is due again.
    std::chrono::steady_clock::time_point ExchangeNews(Connection& connection);
    void NoteTrouble(const std::exception& error);

    const CloudOptions& _options;
    std::function<void(const DatabaseNews&)> _onNews;
    WorkListener _onWork;
    Connection _withoutThreads;
    std::atomic<bool> _isInTrouble = false;
    std::atomic<std::chrono::steady_clock::time_point> _lastTrouble{};

    std::mutex _mutex;
    std::condition_variable _wake;
    JobQueue _waiting;
    std::vector<std::string> _untoldPaths;
    bool _isStopped = false;
    std::vector<std::thread> _threads;
};
}
