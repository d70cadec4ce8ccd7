#pragma once

#include "base/tasks/Task.h"

// Ends with the task, however that ends. Its error is not logged, also when whoever waits here has gone meanwhile; who
// is still there reads the task's Result.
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
