#pragma once

#include "base/tasks/CompletionSource.h"

#include <deque>

// Lets one task at a time through, in the order in which they came.
//
//     co_await _lock.Wait();
//     const Semaphore::Turn turn(_lock);
class Semaphore
{
public:
    // Lets the next task in when it is destroyed, however its own task ends. The semaphore must outlive it.
    class Turn
    {
    public:
        explicit Turn(Semaphore& semaphore) : _semaphore(semaphore) {}
        Turn(const Turn&) = delete;
        ~Turn() { _semaphore.Release(); }

    private:
        Semaphore& _semaphore;
    };

    // Ends at once when no task is inside. A task that is cancelled or destroyed while it waits loses its place in the
    // queue.
    Task<> Wait(const CancelToken& token = {});
    // The next task continues inside this call.
    void Release();

private:
    struct Waiter
    {
        std::weak_ptr<TaskResult<void>> State;
        CancelToken::Registration Registration;
    };

    std::deque<Waiter> _queue;
    bool _isTaken = false;
};
