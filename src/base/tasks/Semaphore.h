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
    // Lets the next one in when it goes, however the task ends. The semaphore has to outlive it.
    class Turn
    {
    public:
        explicit Turn(Semaphore& semaphore) : _semaphore(semaphore) {}
        Turn(const Turn&) = delete;
        ~Turn() { _semaphore.Release(); }

    private:
        Semaphore& _semaphore;
    };

    // Ends at once when nobody is in. Whoever is cancelled or gone meanwhile loses the place in the queue.
    Task<> Wait(const CancelToken& token = {});
    // The next one goes on inside this call.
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
