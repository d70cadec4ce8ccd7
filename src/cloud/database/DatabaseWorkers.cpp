#include "cloud/database/DatabaseWorkers.h"

#include "cloud/CloudError.h"

#include <utility>

namespace Cloud
{
namespace
{
using Steady = std::chrono::steady_clock;

// Clients give up after ten seconds.
constexpr auto LongestRepeating = std::chrono::seconds(8);
// The disk takes as long for many requests as for one, but the first should not wait long for the others.
constexpr auto LongestSharing = std::chrono::milliseconds(5);
// On a full disk every other request succeeds: one that only reads.
constexpr auto CalmAfterTrouble = std::chrono::seconds(10);

// By chance, so that those in conflict do not meet again.
void PauseAfterConflict(int attempt)
{
    const auto longest = 200u << std::min(attempt, 7);
    std::this_thread::sleep_for(std::chrono::microseconds(longest * uint8_t(SecureRandomBytes(1)[0]) / 256));
}

TimeSpan TimeSince(Steady::time_point start)
{
    return {std::chrono::duration_cast<std::chrono::nanoseconds>(Steady::now() - start).count() / 100};
}
}

DatabaseWorkers::DatabaseWorkers(
    const CloudOptions& options, std::function<void(const DatabaseNews&)> onNews, WorkListener onWork)
    : _options(options),
      _onNews(std::move(onNews)),
      _onWork(std::move(onWork))
{
    for (int i = 0; i < options.DatabaseThreads; ++i)
        _threads.emplace_back(&DatabaseWorkers::Work, this, i == 0 && options.HasOtherPlayers);
}

void DatabaseWorkers::Add(DatabaseJob job)
{
    std::unique_lock lock(_mutex);
    if (!_isStopped && _options.DatabaseThreads > 0)
    {
        _waiting.Add(std::move(job));
        lock.unlock();
        return _wake.notify_one();
    }
    const bool isStopped = _isStopped;
    lock.unlock();
    if (isStopped)
        return job.Done(std::make_exception_ptr(CloudError(CloudErrorCode::Unavailable, "The server is closing.")));
    std::vector<DatabaseJob> jobs{std::move(job)};
    RunTogether(_withoutThreads, jobs);
}

size_t DatabaseWorkers::WaitingCount()
{
    const std::lock_guard lock(_mutex);
    return _waiting.Count();
}

void DatabaseWorkers::Stop()
{
    {
        const std::lock_guard lock(_mutex);
        _isStopped = true;
    }
    _wake.notify_all();
    for (std::thread& thread : std::exchange(_threads, {}))
        thread.join();
}

void DatabaseWorkers::Work(bool exchangesNews)
{
    Connection connection;
    Steady::time_point newsDue;
    while (true)
    {
        if (exchangesNews && Steady::now() >= newsDue)
            newsDue = ExchangeNews(connection);

        std::unique_lock lock(_mutex);
        const auto hasWork = [this] { return _isStopped || _waiting.Count() > 0; };
        if (exchangesNews)
            _wake.wait_until(lock, newsDue, hasWork);
        else
            _wake.wait(lock, hasWork);
        if (_waiting.Count() == 0 && _isStopped)
            return;
        lock.unlock();
        std::vector<DatabaseJob> jobs;
        TakeNext(jobs);
        if (!jobs.empty())
            RunTogether(connection, jobs);
    }
}

void DatabaseWorkers::RunTogether(Connection& connection, std::vector<DatabaseJob>& jobs)
{
    std::vector<std::exception_ptr> failures;
    DatabaseNews news;
    try
    {
        const auto end = Steady::now() + LongestRepeating;
        for (int attempt = 0; failures.empty(); ++attempt)
        {
            Begin(connection);
            try
            {
                failures = Try(*connection, jobs, news = {});
            }
            catch (const DatabaseConflict&)
            {
                connection->Run("ROLLBACK");
                if (Steady::now() > end)
                    throw;
                PauseAfterConflict(attempt);
            }
        }
        if (_isInTrouble && Steady::now() - _lastTrouble.load() > CalmAfterTrouble && _isInTrouble.exchange(false))
            _options.Log("The database works again.");
    }
    catch (const std::exception& error)
    {
        NoteTrouble(error);
        connection.reset();
        failures.assign(jobs.size(), std::current_exception());
    }

    if (!news.Paths.empty() && _options.DatabaseThreads > 0 && _options.HasOtherPlayers)
    {
        const std::lock_guard lock(_mutex);
        _untoldPaths.insert(_untoldPaths.end(), news.Paths.begin(), news.Paths.end());
    }
    for (size_t i = 0; i < jobs.size(); ++i)
        jobs[i].Done(failures[i]);
    if (!news.Paths.empty())
        _onNews(news);
}

void DatabaseWorkers::Begin(Connection& connection)
{
    try
    {
        if (connection)
            return connection->Begin();
    }
    catch (const DatabaseError&)
    {
        // It was lost while nobody needed it, and the database may be back.
        connection.reset();
    }
    connection = _options.OpenDatabase();
    connection->Begin();
}

std::vector<std::exception_ptr> DatabaseWorkers::Try(
    IDatabase& database, std::vector<DatabaseJob>& jobs, DatabaseNews& news)
{
    std::vector<std::exception_ptr> failures;
    const bool mayShare = database.RequestsPerCommit() > 1;
    const auto end = Steady::now() + LongestSharing;
    for (size_t i = 0; i < jobs.size(); ++i)
    {
        if (mayShare)
            database.Run("SAVEPOINT request");
        const auto start = Steady::now();
        failures.emplace_back();
        try
        {
            Transaction transaction(database, _options);
            jobs[i].Work(transaction);
            news.Paths.insert(news.Paths.end(), transaction.WrittenPaths.begin(), transaction.WrittenPaths.end());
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
        _onWork(jobs[i].Caller, TimeSince(start));
        if (i + 1 == jobs.size() && jobs.size() < database.RequestsPerCommit() && Steady::now() < end)
            TakeNext(jobs);
    }
    database.Run(!mayShare && failures[0] ? "ROLLBACK" : "COMMIT");
    return failures;
}

void DatabaseWorkers::TakeNext(std::vector<DatabaseJob>& jobs)
{
    const std::lock_guard lock(_mutex);
    if (_waiting.Count() > 0)
        jobs.push_back(_waiting.Take());
}

Steady::time_point DatabaseWorkers::ExchangeNews(Connection& connection)
{
    std::unique_lock lock(_mutex);
    const std::vector<std::string> written = std::exchange(_untoldPaths, {});
    lock.unlock();
    try
    {
        if (!connection)
            connection = _options.OpenDatabase();
        _onNews(connection->ExchangeNews(written));
        return Steady::now() + std::chrono::microseconds(connection->NewsInterval().Ticks / 10);
    }
    catch (const std::exception& error)
    {
        NoteTrouble(error);
        connection.reset();
        return Steady::now() + std::chrono::milliseconds(500);
    }
}

// Once, however many requests fail of it.
void DatabaseWorkers::NoteTrouble(const std::exception& error)
{
    _lastTrouble = Steady::now();
    if (!_isInTrouble.exchange(true))
        _options.Log(error.what());
}
}
