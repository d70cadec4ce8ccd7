#pragma once

#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"

#include <functional>
#include <map>
#include <vector>

// Who waits for something. A wait that nobody holds any more is forgotten, together with its condition.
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

// Waits that end when their condition holds. Each is asked once a frame, in the order in which they began;
// one that begins during the pass is asked in the next.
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
