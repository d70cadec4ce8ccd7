#pragma once

#include "base/tasks/Task.h"

#include <memory>
#include <vector>

// Waiting for several tasks at once. None of them is called off; that is the job of a token which they share.

using TaskStates = std::vector<std::shared_ptr<TaskState>>;

// The place of the first task that ends, however it ends; of those that have ended already, the earliest in the list.
Task<size_t> WhenAny(TaskStates tasks);
// Ends when all have ended, with the error or cancellation of the earliest in the list that has one.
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

// Waits for the task and tells whether it was cancelled, in place of passing that on. An error is passed on.
template <class T>
Task<bool> WasCancelled(const Task<T>& task)
{
    return WasCancelled(task.State());
}

// Ends with the task, and its error is neither passed on nor logged.
Task<> IgnoreErrors(Task<> task);
