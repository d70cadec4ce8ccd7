#pragma once

#include "base/tasks/Task.h"

// Ends when the task ends, whatever its outcome, which the caller finds in the task's Result. An error is not logged,
// even if the caller no longer exists.
template <class T>
Task<> WhenEnded(Task<T> task)
{
    try
    {
        co_await task;
    }
    catch (...)
    {
    }
}
