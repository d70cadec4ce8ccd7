#include "engine/frame/WaitList.h"

#include <algorithm>

Waiting::Waiting(const Task<>& task, const CancelToken& token)
    : _state(task.State()),
      _registration(token.Register(
          [state = _state]
          {
              if (const auto waiting = state.lock())
                  waiting->End(TaskStatus::Cancelled);
          }))
{
}

bool Waiting::IsOver() const
{
    const auto state = _state.lock();
    return !state || state->IsEnded();
}

void Waiting::End() const
{
    if (const auto state = _state.lock())
        state->EndWith(Nothing());
}

void Waiting::EndWithError(std::exception_ptr error) const
{
    if (const auto state = _state.lock())
        state->EndWithError(std::move(error));
}

void Waiting::Cancel() const
{
    if (const auto state = _state.lock())
        state->End(TaskStatus::Cancelled);
}

Task<> ConditionWaits::Add(std::function<bool()> condition, const CancelToken& token)
{
    const Task<> task;
    if (Waiting waiter(task, token); !waiter.IsOver())
        _waits.push_back({std::move(waiter), std::move(condition)});
    return task;
}

void ConditionWaits::Run()
{
    _running.swap(_waits);
    for (Entry& entry : _running)
    {
        if (entry.Waiter.IsOver())
            continue;
        try
        {
            if (!entry.Condition || entry.Condition())
                entry.Waiter.End();
            else
                _later.push_back(std::move(entry));
        }
        catch (...)
        {
            entry.Waiter.EndWithError(std::current_exception());
        }
    }
    _running.clear();
    _waits.insert(_waits.begin(), std::make_move_iterator(_later.begin()), std::make_move_iterator(_later.end()));
    _later.clear();
}

int ConditionWaits::Count() const
{
    return int(std::count_if(_waits.begin(), _waits.end(), [](const Entry& entry) { return !entry.Waiter.IsOver(); }));
}

void ConditionWaits::CancelAll()
{
    for (const Entry& entry : std::exchange(_waits, {}))
        entry.Waiter.Cancel();
}

Task<> TimedWaits::Add(double due, const CancelToken& token)
{
    const Task<> task;
    if (Waiting waiter(task, token); !waiter.IsOver())
        _waits.emplace(due, std::move(waiter));
    return task;
}

void TimedWaits::Run(double now)
{
    // Taken out first, so that waits that start meanwhile end in a later frame.
    std::vector<Waiting> due;
    while (!_waits.empty() && _waits.begin()->first <= now)
        due.push_back(std::move(_waits.extract(_waits.begin()).mapped()));
    for (const Waiting& waiter : due)
        waiter.End();
}

int TimedWaits::Count() const
{
    return int(std::count_if(_waits.begin(), _waits.end(), [](const auto& wait) { return !wait.second.IsOver(); }));
}

void TimedWaits::CancelAll()
{
    for (const auto& [due, waiter] : std::exchange(_waits, {}))
        waiter.Cancel();
}
