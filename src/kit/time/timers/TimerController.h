#pragma once

#include "base/math/Arithmetic.h"
#include "engine/nodes/Component.h"
#include "kit/time/timers/ITimerController.h"

// A countdown in game time. It stops while the game is paused, and is not saved.
class TimerController : public Component, public ITimerController
{
public:
    virtual void StartTimer(double totalSeconds)
    {
        _totalTime = totalSeconds;
        _isRunning = true;
        OnTimerStart();
    }
    // Ends the countdown without an event.
    void StopTimer() { _isRunning = false; }
    void UpdateTotalTime(double totalSeconds) { _totalTime = totalSeconds; }

    int TotalSeconds() const override { return ToInt(_totalTime); }
    bool IsUpdateTimer() const override { return _isRunning; }

    void OnUpdate(float seconds) override
    {
        if (!_isRunning)
            return;
        if (_totalTime >= 0)
        {
            _totalTime -= seconds;
            return;
        }
        _isRunning = false;
        OnTimerEnd();
    }

private:
    double _totalTime = 0;
    bool _isRunning = false;
};
