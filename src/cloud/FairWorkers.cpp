#include "cloud/FairWorkers.h"

#include <utility>

namespace Cloud
{
FairWorkers::FairWorkers(size_t threadsCount, size_t maxWaiting, JobQueue<Job> queue)
    : _maxWaiting(maxWaiting),
      _waiting(std::move(queue))
{
    try
    {
        while (_threads.size() < threadsCount)
            _threads.emplace_back(&FairWorkers::Work, this);
    }
    catch (...)
    {
        Stop();
        throw;
    }
}

void FairWorkers::Add(Job job)
{
    std::unique_lock lock(_mutex);
    const bool isDropped = _isStopped || _waiting.IsFullFor(job.Address, _maxWaiting);
    if (isDropped || _threads.empty())
    {
        lock.unlock();
        return job.Work(isDropped);
    }
    _waiting.Add(std::move(job));
    _wake.notify_one();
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
        _waiting.MarkDone(job.Address);
    }
}
}
