#pragma once

#include "app/developer/autoplay/MainGameAutoCompleteConfig.h"
#include "base/container/Service.h"
#include "base/objects/Ref.h"
#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"

class Node;

// One concern of the robot. All of them run side by side, and each undoes what it has set up when it is cancelled.
class IAutoCompleteTask
{
public:
    virtual ~IAutoCompleteTask() = default;
    virtual bool IsEnabled() const = 0;
    virtual Task<> Execute(CancelToken token) = 0;
};

class AutoCompleteTask : public Object, public IAutoCompleteTask
{
public:
    bool IsEnabled() const override { return _switch.IsEnabled; }

protected:
    explicit AutoCompleteTask(const AutoCompeteTaskSettings& settings) : _switch(settings) {}

    // Waits until the token is cancelled, then returns without an error, so that the task can clean up.
    static Task<> UntilCancelled(CancelToken token);
    // Clicks the node as a finger would, even while touches are locked.
    static void Tap(Node& node);

private:
    const AutoCompeteTaskSettings& _switch;
};
