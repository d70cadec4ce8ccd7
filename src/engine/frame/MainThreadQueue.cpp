#include "engine/frame/MainThreadQueue.h"

#include "base/log/ExceptionLog.h"

void MainThreadQueue::Post(std::function<void()> work)
{
    const std::lock_guard lock(_mutex);
    _posted.push_back(std::move(work));
}

void MainThreadQueue::Run()
{
    {
        const std::lock_guard lock(_mutex);
        _running.swap(_posted);
    }
    for (const auto& work : _running)
        Guarded("posted work", work);
    _running.clear();
}
