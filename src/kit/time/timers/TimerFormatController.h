#pragma once

#include "kit/time/timers/TimerView.h"

// Shows a timer in one of two views: the first while more than changeFromAToBSeconds are left, then the second. It
// deactivates the nodes of the views, so it needs a node of its own.
class TimerFormatController : public Component
{
public:
    TimerFormatController(TimerView& timerA, TimerView& timerB, float changeFromAToBSeconds)
        : _timerA(timerA),
          _timerB(timerB),
          _changeFromAToBSeconds(changeFromAToBSeconds)
    {
    }

    void Setup(ITimerController& controller);
    void UpdateTimers();
    // Show one of the views regardless of the time, until OnReset.
    void ForceUseTimerA() { Force(true); }
    void ForceUseTimerB() { Force(false); }
    void OnReset();

    void OnUpdate(float) override { UpdateTimers(); }

private:
    void Force(bool isTimerA);
    void Show(bool isTimerA);

    Ref<TimerView> _timerA;
    Ref<TimerView> _timerB;
    float _changeFromAToBSeconds;
    bool _isLocked = false;
};
