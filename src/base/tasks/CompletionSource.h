#pragma once

#include "base/tasks/Task.h"

// A task that is ended from outside, by one of the Set functions. Only the first call counts.
template <class T = void>
class CompletionSource
{
public:
    using Value = typename Task<T>::Value;

    Task<T> GetTask() const { return _task; }
    bool IsEnded() const { return _task.IsEnded(); }

    bool SetResult(Value value = {}) const { return _task.State()->EndWith(std::move(value)); }
    bool SetError(std::exception_ptr error) const { return _task.State()->EndWithError(std::move(error)); }
    bool SetCancelled() const { return _task.State()->End(TaskStatus::Cancelled); }

private:
    Task<T> _task;
};
