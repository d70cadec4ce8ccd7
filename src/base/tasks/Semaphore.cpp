#include "base/tasks/Semaphore.h"

Task<> Semaphore::Wait(const CancelToken& token)
{
    if (!token.IsCancelled() && !std::exchange(_isTaken, true))
        return Task<>::From();
    const Task<> task;
    const std::weak_ptr<TaskResult<void>> state = task.State();
    const auto cancel = [state]
    {
        if (const auto waiting = state.lock())
            waiting->End(TaskStatus::Cancelled);
    };
    _queue.push_back({state, token.Register(cancel)});
    return task;
}

void Semaphore::Release()
{
    while (!_queue.empty())
    {
        const auto next = _queue.front().State.lock();
        _queue.pop_front();
        if (next && next->EndWith(Nothing()))
            return;
    }
    _isTaken = false;
}
