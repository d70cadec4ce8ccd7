#pragma once

#include "base/events/Callback.h"
#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"

namespace Bi
{
// Runs an action after some seconds of game time, once or repeatedly.
class TimerAction : public Object
{
public:
    TimerAction(Callback<> executeAction, float delay, bool isLoop);

    // Starts over if the timer is already running.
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
