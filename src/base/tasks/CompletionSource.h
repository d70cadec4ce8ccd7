#pragma once

#include "base/tasks/Task.h"

// A task that somebody ends by hand. The first end wins, later ones are ignored.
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
