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
    // When this throws, nothing is changed.
    std::function<void(Transaction&)> Work;
    // Called after the commit, or with the error that prevented it.
    std::function<void(std::exception_ptr failure)> Done;
    // The address that sent the request; empty for this machine and for the cloud's own work.
    std::string Address;
    // For jobs that often change the same documents at the same time. They run one after another and share commits
    // instead of conflicting with each other.
    bool IsContested = false;
};

// Runs jobs in transactions: on threads that each have a connection, or inside the call if there are no threads. A
// connection that has failed is replaced for the next job.
class DatabaseWorkers
{
public:
    // onDocumentsChanged is told about all written documents, including those written by other processes.
    DatabaseWorkers(
        const CloudOptions& options, AddressLimits& limits,
        std::function<void(const DocumentChanges&)> onDocumentsChanged);
    ~DatabaseWorkers() { Stop(); }

    void Add(DatabaseJob job);
    // See JobQueue.
    bool IsFullFor(const std::string& address, size_t most);
    // Finishes the waiting jobs; later ones fail.
    void Stop();

private:
    using Connection = std::unique_ptr<IDatabase>;
    struct Queue
    {
        JobQueue<DatabaseJob> Waiting;
        std::condition_variable Wake;
    };

    void Work(Queue& queue, bool exchangesChanges);
    // Waiting jobs join the same transaction, as long as this hardly delays the first one.
    void RunTogether(
        Connection& connection, Queue& queue, std::vector<DatabaseJob>& jobs,
        size_t maxTogether = std::numeric_limits<size_t>::max());
    // Used after several jobs together have failed because the disk is full: run one by one, those that only read
    // succeed.
    void RunEach(Connection& connection, Queue& queue, const std::vector<DatabaseJob>& jobs);
    void Begin(Connection& connection, const Queue& queue);
    // Returns the error of each job, or null where it succeeded.
    std::vector<std::exception_ptr> Try(
        IDatabase& database, Queue& queue, std::vector<DatabaseJob>& jobs, size_t maxTogether,
        DocumentChanges& changes);
    bool TakeNext(Queue& queue, std::vector<DatabaseJob>& jobs);
    // Returns the time of the next exchange.
    std::chrono::steady_clock::time_point ExchangeChanges(Connection& connection);
    void HandleTrouble(const std::exception& error, Connection& connection);
    // Tries a large write. On a full disk, reading and perhaps small writes still work, so only this shows that there
    // is room again.
    void CheckRecovery(Connection& connection);

    const CloudOptions& _options;
    AddressLimits& _limits;
    std::function<void(const DocumentChanges&)> _onDocumentsChanged;
    Connection _connectionWithoutThreads;
    std::atomic<bool> _isInTrouble = false;
    std::atomic<std::chrono::steady_clock::time_point> _lastTrouble{};

    std::mutex _mutex;
    Queue _queue;
    // If there are several connections, the last one serves only this queue.
    Queue _contestedQueue;
    std::vector<std::string> _unannouncedPaths;
    bool _isStopped = false;
    std::vector<std::thread> _threads;
};
}
