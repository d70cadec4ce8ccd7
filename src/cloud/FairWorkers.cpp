#include "cloud/FairWorkers.h"

#include <system_error>
#include <utility>

namespace Cloud
{
void FairWorkers::Add(Job job)
{
    std::unique_lock lock(_mutex);
    const bool isDropped = _isStopped || _waiting.Count() >= _mostWaiting || (_threadsCount > 0 && !HasThread());
    if (isDropped || _threadsCount == 0)
    {
        lock.unlock();
        return job.Work(isDropped);
    }
    _waiting.Add(std::move(job));
    _wake.notify_one();
}

bool FairWorkers::HasThread()
{
    try
    {
        // Most games never need one.
        if (_threads.size() < _threadsCount)
            _threads.emplace_back(&FairWorkers::Work, this);
    }
    catch (const std::system_error&)
    {
        // The machine has no more just now.
    }
    return !_threads.empty();
}

void FairWorkers::Stop()
{
    std::unique_lock lock(_mutex);
    _isStopped = true;
    std::vector<std::thread> threads = std::exchange(_threads, {});
    lock.unlock();
    _wake.notify_all();
    for (std::thread& thread : threads)
        thread.join();
}

void FairWorkers::Work()
{
    while (true)
    {
        std::unique_lock lock(_mutex);
        _wake.wait(lock, [this] { return _isStopped || _waiting.HasNext(); });
        if (!_waiting.HasNext())
            return;
        const Job job = _waiting.Take();
        const bool isDropped = _isStopped;
        lock.unlock();
        job.Work(isDropped);
        lock.lock();
        _waiting.End(job.Caller);
    }
}
}
