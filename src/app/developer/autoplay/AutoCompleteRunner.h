#pragma once

#include "app/developer/autoplay/AutoCompleteTask.h"
#include "base/container/Container.h"

#include <optional>

// Whether main levels show the robot's button. Switched on in the developer panel or by the journey function
// "autoplay", and never saved.
struct AutoCompleteState : Object
{
    bool IsEnabled = false;
};

// Starts the robot's tasks together and cancels them together.
class AutoCompleteRunner : public Object, public IDisposable
{
public:
    void StartTasks(const std::vector<IAutoCompleteTask*>& tasks)
    {
        StopTasks();
        const CancelToken token = _cts.emplace().Token();
        for (IAutoCompleteTask* task : tasks)
            if (task->IsEnabled())
                task->Execute(token);
    }

    void StopTasks()
    {
        if (std::optional<CancelSource> running = std::exchange(_cts, {}))
            running->Cancel();
    }

    void Dispose() override { StopTasks(); }

private:
    std::optional<CancelSource> _cts;
};
