#pragma once

#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"

#include <functional>
#include <map>
#include <vector>

// A task that waits for something. Once nobody holds the task any more, the wait is dropped together with its
// condition.
class Waiting
{
public:
    Waiting(const Task<>& task, const CancelToken& token);

    bool IsOver() const;
    void End() const;
    void EndWithError(std::exception_ptr error) const;
    void Cancel() const;

private:
    std::weak_ptr<TaskResult<void>> _state;
    CancelToken::Registration _registration;
};

// Waits that end when their condition holds. Conditions are checked once per frame, in the order in which the waits
// started. A wait that starts during such a pass is first checked in the next one.
class ConditionWaits
{
public:
    // Without a condition the next pass ends the wait.
    Task<> Add(std::function<bool()> condition, const CancelToken& token);
    void Run();
    int Count() const;
    void CancelAll();

private:
    struct Entry
    {
        Waiting Waiter;
        std::function<bool()> Condition;
    };

    std::vector<Entry> _waits;
    std::vector<Entry> _running;
    std::vector<Entry> _later;
};

// Waits for a time on one clock. They end in the order of their times, also when a long frame passes several.
class TimedWaits
{
public:
    Task<> Add(double due, const CancelToken& token);
    void Run(double now);
    int Count() const;
    void CancelAll();

private:
    std::multimap<double, Waiting> _waits;
};
