#pragma once

#include "base/tasks/Task.h"

#include <memory>
#include <vector>

// Waiting for several tasks at once. This never cancels any of them; give them a common token for that.

using TaskStates = std::vector<std::shared_ptr<TaskState>>;

// The index of the first task that ends, whatever its outcome; the lowest index when several have ended already.
Task<size_t> WhenAny(TaskStates tasks);
// Ends when all tasks have ended. If some have failed or were cancelled, it ends like the first of them in the list.
Task<> WhenAll(TaskStates tasks);

template <class T>
TaskStates StatesOf(const std::vector<Task<T>>& tasks)
{
    TaskStates states;
    for (const Task<T>& task : tasks)
        states.push_back(task.State());
    return states;
}

template <class... T>
Task<size_t> WhenAny(const Task<T>&... tasks)
{
    return WhenAny(TaskStates{tasks.State()...});
}

template <class T>
Task<size_t> WhenAny(const std::vector<Task<T>>& tasks)
{
    return WhenAny(StatesOf(tasks));
}

template <class... T>
Task<> WhenAll(const Task<T>&... tasks)
{
    return WhenAll(TaskStates{tasks.State()...});
}

template <class T>
Task<> WhenAll(const std::vector<Task<T>>& tasks)
{
    return WhenAll(StatesOf(tasks));
}

Task<bool> WasCancelled(std::shared_ptr<TaskState> task);

// Waits for the task and returns whether it was cancelled. An error is passed on.
template <class T>
Task<bool> WasCancelled(const Task<T>& task)
{
    return WasCancelled(task.State());
}

// Ends when the task ends; its error is neither passed on nor logged.
Task<> IgnoreErrors(Task<> task);
