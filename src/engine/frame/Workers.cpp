#include "engine/frame/Workers.h"

#include "base/log/ExceptionLog.h"

Workers::Workers(int threads)
{
    for (int i = 0; i < threads; ++i)
        _threads.emplace_back([this] { RunThread(); });
}

Workers::~Workers()
{
    {
        const std::lock_guard lock(_mutex);
        _isStopping = true;
    }
    _wakeUp.notify_all();
    for (std::thread& thread : _threads)
        thread.join();
}

void Workers::Run(std::function<void()> work)
{
    {
        const std::lock_guard lock(_mutex);
        _jobs.push_back(std::move(work));
    }
    _wakeUp.notify_one();
}

void Workers::RunThread()
{
    while (true)
    {
        std::unique_lock lock(_mutex);
        _wakeUp.wait(lock, [this] { return _isStopping || !_jobs.empty(); });
        if (_isStopping)
            return;
        const auto job = std::move(_jobs.front());
        _jobs.pop_front();
        lock.unlock();
        Guarded("worker", job);
    }
}
