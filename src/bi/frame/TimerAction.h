#pragma once

#include "base/events/Callback.h"
#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"

namespace Bi
{
// Runs an action after some seconds of game time, once or again and again.
class TimerAction : public Object
{
public:
    TimerAction(Callback<> executeAction, float delay, bool isLoop);

    // Begins anew when it is running.
    void Start();
    void Stop();
    bool IsRunning() const { return _isRunning; }

private:
    Task<> Run(CancelToken token);

    Callback<> _executeAction;
    float _delay;
    bool _isLoop;
    bool _isRunning = false;
    CancelSource _cancel;
};
}
