#pragma once

#include "base/tasks/CancelToken.h"

#include <exception>
#include <memory>
#include <optional>
#include <type_traits>

enum class TaskStatus
{
    Running,
    Done,
    Failed,
    Cancelled
};

class TaskState;

// Is notified when a task ends. Its destructor removes it from the queue.
class TaskWaiter
{
public:
    TaskWaiter() = default;
    TaskWaiter(const TaskWaiter&) = delete;
    virtual ~TaskWaiter() { Leave(); }

    void Leave();

protected:
    virtual void OnTaskEnd() = 0;

private:
    friend class TaskState;
    TaskState* _state = nullptr;
    TaskWaiter* _previous = nullptr;
    TaskWaiter* _next = nullptr;
};

// The state of a task, shared by everybody who refers to it.
class TaskState : public std::enable_shared_from_this<TaskState>
{
public:
    virtual ~TaskState();

    TaskStatus Status() const { return _status; }
    bool IsEnded() const { return _status != TaskStatus::Running; }
    // For callers that pass the error on; it is not logged here then.
    const std::exception_ptr& TakeError()
    {
        _isErrorKnown = true;
        return _error;
    }

    void ThrowIfFailed();

    void Add(TaskWaiter& waiter);

    // Only the first call counts. All waiters continue inside it, in the order in which they began to wait.
    bool End(TaskStatus status, std::exception_ptr error = nullptr);
    bool EndWithError(std::exception_ptr error);

private:
    friend class TaskWaiter;

    TaskStatus _status = TaskStatus::Running;
    std::exception_ptr _error;
    bool _isErrorKnown = false;
    TaskWaiter* _first = nullptr;
    TaskWaiter* _last = nullptr;
};

struct Nothing
{
};

template <class T>
class TaskResult : public TaskState
{
public:
    using Value = std::conditional_t<std::is_void_v<T>, Nothing, T>;

    template <class From>
    bool EndWith(From&& value)
    {
        if (IsEnded())
            return false;
        _value.emplace(std::forward<From>(value));
        return End(TaskStatus::Done);
    }

    const std::optional<Value>& Result() const { return _value; }
    // The body of a task stores its value here while its local variables still exist; End is called afterwards.
    std::optional<Value>& Slot() { return _value; }

private:
    std::optional<Value> _value;
};
