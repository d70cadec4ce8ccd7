#include "base/tasks/WhenAny.h"

#include <algorithm>

namespace
{
// A task that checks several others whenever one of them ends. It is not a coroutine, so it is freed when nobody refers
// to it any more, even if the others never end.
template <class T>
class TaskWatch : public TaskResult<T>
{
public:
    using TryEnd = void (*)(TaskResult<T>& result, const TaskStates& tasks);

    static Task<T> Start(TaskStates tasks, TryEnd tryEnd)
    {
        const auto watch = std::make_shared<TaskWatch>(std::move(tasks), tryEnd);
        watch->CheckTasks();
        for (size_t i = 0; i < watch->_tasks.size() && !watch->IsEnded(); ++i)
        {
            watch->_waiters[i].Watch = watch.get();
            if (!watch->_tasks[i]->IsEnded())
                watch->_tasks[i]->Add(watch->_waiters[i]);
        }
        return Task<T>(watch);
    }

    TaskWatch(TaskStates tasks, TryEnd tryEnd) : _tasks(std::move(tasks)), _waiters(_tasks.size()), _tryEnd(tryEnd) {}

private:
    struct Waiter : TaskWaiter
    {
        TaskWatch* Watch = nullptr;
        void OnTaskEnd() override { Watch->CheckTasks(); }
    };

    void CheckTasks()
    {
        const auto self = this->shared_from_this();
        if (!this->IsEnded())
            _tryEnd(*this, _tasks);
    }

    TaskStates _tasks;
    std::vector<Waiter> _waiters;
    TryEnd _tryEnd;
};

void EndWithFirst(TaskResult<size_t>& result, const TaskStates& tasks)
{
    const auto first = std::find_if(tasks.begin(), tasks.end(), [](const auto& task) { return task->IsEnded(); });
    if (first != tasks.end())
        result.EndWith(size_t(first - tasks.begin()));
}

void EndWithLast(TaskResult<void>& result, const TaskStates& tasks)
{
    if (!std::all_of(tasks.begin(), tasks.end(), [](const auto& task) { return task->IsEnded(); }))
        return;
    for (const auto& task : tasks)
        if (task->Status() != TaskStatus::Done)
            return void(result.End(task->Status(), task->TakeError()));
    result.EndWith(Nothing());
}

void EndWithFlag(TaskResult<bool>& result, const TaskStates& tasks)
{
    TaskState& task = *tasks.front();
    if (task.Status() == TaskStatus::Failed)
        result.End(TaskStatus::Failed, task.TakeError());
    else if (task.IsEnded())
        result.EndWith(task.Status() == TaskStatus::Cancelled);
}
}

Task<size_t> WhenAny(TaskStates tasks)
{
    return TaskWatch<size_t>::Start(std::move(tasks), &EndWithFirst);
}

Task<> WhenAll(TaskStates tasks)
{
    return TaskWatch<void>::Start(std::move(tasks), &EndWithLast);
}

Task<bool> WasCancelled(std::shared_ptr<TaskState> task)
{
    return TaskWatch<bool>::Start({std::move(task)}, &EndWithFlag);
}

Task<> IgnoreErrors(Task<> task)
{
    co_await WhenAny(task);
    task.State()->TakeError();
}
