#include "cloud/database/DatabaseWorkers.h"

#include "cloud/accounts/Secrets.h"
#include "cloud/CloudError.h"
#include "cloud/CloudRequest.h"

#include <utility>

namespace Cloud
{
namespace
{
using Steady = std::chrono::steady_clock;

// Clients give up after ten seconds.
constexpr auto MaxRetryTime = std::chrono::seconds(8);
// A commit of many requests takes the disk as long as one, but the first request should not wait long for the others.
constexpr auto MaxSharingTime = std::chrono::milliseconds(5);
// Contested jobs run one after another, and none can continue during a commit, so many of them share one.
constexpr size_t ContestedPerCommit = 64;
constexpr auto TimeBetweenTries = std::chrono::seconds(1);

// Pauses for a random time, so that the conflicting transactions do not meet again.
void PauseAfterConflict(int attempt)
{
    const auto longest = 200u << std::min(attempt, 7);
    std::this_thread::sleep_for(std::chrono::microseconds(longest * uint8_t(SecureRandomBytes(1)[0]) / 256));
}
}

DatabaseWorkers::DatabaseWorkers(
    const CloudOptions& options, AddressLimits& limits, std::function<void(const DocumentChanges&)> onDocumentsChanged)
    : _options(options),
      _limits(limits),
      _onDocumentsChanged(std::move(onDocumentsChanged)),
      // One address can use at most a quarter of the connections, so that the others find a free one and a machine that
      // is not busy.
      _queue{JobQueue<DatabaseJob>(
          options.DatabaseThreads > 1 ? size_t(options.DatabaseThreads + 3) / 4 : std::numeric_limits<size_t>::max())}
{
    try
    {
        for (int i = 0; i < options.DatabaseThreads; ++i)
            _threads.emplace_back(
                &DatabaseWorkers::Work, this,
                std::ref(i > 0 && i + 1 == options.DatabaseThreads ? _contestedQueue : _queue),
                i == 0 && options.HasOtherPlayers);
    }
    catch (...)
    {
        Stop();
        throw;
    }
}

void DatabaseWorkers::Add(DatabaseJob job)
{
    std::unique_lock lock(_mutex);
    if (!_isStopped && _options.DatabaseThreads > 0)
    {
        Queue& queue = job.IsContested && _options.DatabaseThreads > 1 ? _contestedQueue : _queue;
        queue.Waiting.Add(std::move(job));
        lock.unlock();
        return queue.Wake.notify_one();
    }
    const bool isStopped = _isStopped;
    lock.unlock();
    if (isStopped)
        return job.Done(std::make_exception_ptr(CloudError(CloudErrorCode::Unavailable, "The server is closing.")));
    std::vector<DatabaseJob> jobs{std::move(job)};
    RunTogether(_connectionWithoutThreads, _queue, jobs);
}

bool DatabaseWorkers::IsFullFor(const std::string& address, size_t most)
{
    const std::lock_guard lock(_mutex);
    return _queue.Waiting.IsFullFor(address, most) || _contestedQueue.Waiting.IsFullFor(address, most);
}

void DatabaseWorkers::Stop()
{
    {
        const std::lock_guard lock(_mutex);
        _isStopped = true;
    }
    _queue.Wake.notify_all();
    _contestedQueue.Wake.notify_all();
    for (std::thread& thread : std::exchange(_threads, {}))
        thread.join();
}

void DatabaseWorkers::Work(Queue& queue, bool exchangesChanges)
{
    Connection connection;
    Steady::time_point nextExchange;
    while (true)
    {
        if (exchangesChanges && Steady::now() >= nextExchange)
            nextExchange = ExchangeChanges(connection);

        std::unique_lock lock(_mutex);
        const auto hasWork = [&] { return _isStopped || queue.Waiting.HasNext(); };
        if (exchangesChanges)
            queue.Wake.wait_until(lock, nextExchange, hasWork);
        else
            queue.Wake.wait(lock, hasWork);
        if (!queue.Waiting.HasNext() && _isStopped)
            return;
        lock.unlock();
        std::vector<DatabaseJob> jobs;
        if (!TakeNext(queue, jobs))
            continue;
        RunTogether(connection, queue, jobs);
        lock.lock();
        for (const DatabaseJob& job : jobs)
            queue.Waiting.MarkDone(job.Address);
        if (queue.Waiting.HasNext())
            queue.Wake.notify_one();
    }
}

void DatabaseWorkers::RunTogether(
    Connection& connection, Queue& queue, std::vector<DatabaseJob>& jobs, size_t maxTogether)
{
    std::vector<std::exception_ptr> failures;
    DocumentChanges changes;
    try
    {
        const auto end = Steady::now() + MaxRetryTime;
        for (int attempt = 0; failures.empty(); ++attempt)
        {
            Begin(connection, queue);
            try
            {
                failures = Try(*connection, queue, jobs, maxTogether, changes = {});
            }
            catch (const DatabaseConflict&)
            {
                connection->Run("ROLLBACK");
                if (Steady::now() > end)
                    throw;
                PauseAfterConflict(attempt);
            }
        }
    }
    catch (const std::exception& error)
    {
        HandleTrouble(error, connection);
        // The connection is only kept when the disk is full.
        if (connection && jobs.size() > 1)
            return RunEach(connection, queue, jobs);
        failures.assign(jobs.size(), std::current_exception());
    }

    if (!changes.Paths.empty() && _options.DatabaseThreads > 0 && _options.HasOtherPlayers)
    {
        const std::lock_guard lock(_mutex);
        _unannouncedPaths.insert(_unannouncedPaths.end(), changes.Paths.begin(), changes.Paths.end());
    }
    for (size_t i = 0; i < jobs.size(); ++i)
        jobs[i].Done(failures[i]);
    if (!changes.Paths.empty())
        _onDocumentsChanged(changes);
    // It is enough when one of the threads tries.
    const auto now = Steady::now();
    auto last = _lastTrouble.load();
    if (connection && _isInTrouble && now - last > TimeBetweenTries && _lastTrouble.compare_exchange_strong(last, now))
        CheckRecovery(connection);
}

void DatabaseWorkers::RunEach(Connection& connection, Queue& queue, const std::vector<DatabaseJob>& jobs)
{
    for (const DatabaseJob& job : jobs)
    {
        std::vector<DatabaseJob> alone{job};
        RunTogether(connection, queue, alone, 1);
    }
}

void DatabaseWorkers::Begin(Connection& connection, const Queue& queue)
{
    const auto begin = [&] { &queue == &_contestedQueue ? connection->BeginContested() : connection->Begin(); };
    try
    {
        if (connection)
            return begin();
    }
    catch (const DatabaseError&)
    {
        // The connection was lost while it was idle, and a new one may work.
        connection.reset();
    }
    connection = _options.OpenDatabase();
    begin();
}

std::vector<std::exception_ptr> DatabaseWorkers::Try(
    IDatabase& database, Queue& queue, std::vector<DatabaseJob>& jobs, size_t maxTogether, DocumentChanges& changes)
{
    std::vector<std::exception_ptr> failures;
    const bool isContested = &queue == &_contestedQueue;
    size_t most = std::min(maxTogether, isContested ? ContestedPerCommit : database.RequestsPerCommit());
    if (isContested)
    {
        // Jobs can only join before the first one runs. Later ones would not see what others write in the meantime, not
        // even the session that their caller has just opened.
        while (jobs.size() < most && TakeNext(queue, jobs))
            ;
        most = jobs.size();
    }
    const bool mayShare = most > 1;
    const auto end = Steady::now() + MaxSharingTime;
    for (size_t i = 0; i < jobs.size(); ++i)
    {
        if (mayShare)
            database.Run("SAVEPOINT request");
        const std::string& address = jobs[i].Address;
        const DateTime start = _options.UtcNow();
        failures.emplace_back();
        try
        {
            Transaction transaction(database, _options);
            // Checked again, because several requests may have been sent at once.
            _limits.TakeOrRefuse(address, Allowance::WorkTicks, 0, transaction.Now);
            jobs[i].Work(transaction);
            changes.Paths.insert(changes.Paths.end(), transaction.WrittenPaths.begin(), transaction.WrittenPaths.end());
        }
        catch (const DatabaseError&)
        {
            throw;
        }
        catch (const std::exception& error)
        {
            failures[i] = std::current_exception();
            if (!dynamic_cast<const CloudError*>(&error))
                _options.Log(std::string("A request has failed: ") + error.what());
            if (mayShare)
                database.Run("ROLLBACK TO request");
        }
        if (mayShare)
            database.Run("RELEASE request");
        // The clock may have been set back.
        const DateTime now = _options.UtcNow();
        _limits.Take(address, Allowance::WorkTicks, size_t(std::max<int64_t>(0, (now - start).Ticks)), now);
        if (i + 1 == jobs.size() && jobs.size() < most && Steady::now() < end)
            TakeNext(queue, jobs);
    }
    database.Run(!mayShare && failures[0] ? "ROLLBACK" : "COMMIT");
    return failures;
}

bool DatabaseWorkers::TakeNext(Queue& queue, std::vector<DatabaseJob>& jobs)
{
    const std::lock_guard lock(_mutex);
    const bool hasNext = queue.Waiting.HasNext();
    if (hasNext)
        jobs.push_back(queue.Waiting.Take());
    return hasNext;
}

Steady::time_point DatabaseWorkers::ExchangeChanges(Connection& connection)
{
    std::unique_lock lock(_mutex);
    const std::vector<std::string> written = std::exchange(_unannouncedPaths, {});
    lock.unlock();
    try
    {
        if (!connection)
            connection = _options.OpenDatabase();
        _onDocumentsChanged(connection->ExchangeChanges(written));
        return Steady::now() + std::chrono::microseconds(connection->ExchangeInterval().Ticks / 10);
    }
    catch (const std::exception& error)
    {
        HandleTrouble(error, connection);
        return Steady::now() + std::chrono::milliseconds(500);
    }
}

void DatabaseWorkers::CheckRecovery(Connection& connection)
{
    try
    {
        Transaction transaction(*connection, _options);
        connection->Begin();
        transaction.Run("INSERT INTO marks VALUES ($1)", {"try" + ToHex(SecureRandomBytes(MaxCloudBytes / 2))});
        connection->Run("COMMIT");
        connection->Begin();
        transaction.Run("DELETE FROM marks WHERE job >= 'try' AND job < 'trz'");
        connection->Run("COMMIT");
        if (_isInTrouble.exchange(false))
            _options.Log("The database works again.");
    }
    catch (const std::exception& error)
    {
        HandleTrouble(error, connection);
    }
}

void DatabaseWorkers::HandleTrouble(const std::exception& error, Connection& connection)
{
    if (!dynamic_cast<const DatabaseFull*>(&error))
        connection.reset();
    _lastTrouble = Steady::now();
    // Logged only once, however many requests fail because of it.
    if (!_isInTrouble.exchange(true))
        _options.Log(error.what());
}
}
