#include "base/tasks/TaskState.h"

#include "base/log/ExceptionLog.h"

#include <stdexcept>
#include <thread>

namespace
{
// Waiting tasks continue inside the call that ends a task, so an answer from another thread must be passed to the main
// thread first.
void RequireMainThread()
{
    static const std::thread::id mainThread = std::this_thread::get_id();
    if (std::this_thread::get_id() != mainThread)
        throw std::logic_error("a task ends on the main thread only; post its answer there");
}
}

void TaskWaiter::Leave()
{
    if (!_state)
        return;
    (_previous ? _previous->_next : _state->_first) = _next;
    (_next ? _next->_previous : _state->_last) = _previous;
    _state = nullptr;
    _previous = _next = nullptr;
}

TaskState::~TaskState()
{
    // The last holder may be a waiter that is being destroyed and has not left yet.
    while (_first)
        _first->Leave();
    // Nobody waited for this task, so nobody else can report its error.
    if (_status == TaskStatus::Failed && !_isErrorKnown)
        ExceptionLog::Write("task", _error);
}

void TaskState::ThrowIfFailed()
{
    _isErrorKnown = true;
    if (_status == TaskStatus::Cancelled)
        throw TaskCancelled();
    if (_status == TaskStatus::Failed)
        std::rethrow_exception(_error);
}

void TaskState::Add(TaskWaiter& waiter)
{
    waiter._state = this;
    waiter._previous = _last;
    (_last ? _last->_next : _first) = &waiter;
    _last = &waiter;
}

bool TaskState::End(TaskStatus status, std::exception_ptr error)
{
    RequireMainThread();
    if (IsEnded())
        return false;
    const auto self = shared_from_this();
    _status = status;
    _error = std::move(error);
    while (_first)
    {
        TaskWaiter& waiter = *_first;
        waiter.Leave();
        waiter.OnTaskEnd();
    }
    return true;
}

bool TaskState::EndWithError(std::exception_ptr error)
{
    try
    {
        std::rethrow_exception(error);
    }
    catch (const TaskCancelled&)
    {
        return End(TaskStatus::Cancelled);
    }
    catch (...)
    {
        return End(TaskStatus::Failed, std::move(error));
    }
}
