#pragma once

#include "kit/time/timers/TimerView.h"

// Shows one timer in one of two views: the first while more than so many seconds are left, then the second. It stands
// on another node than they do.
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
    // Whatever the time is, until the reset.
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
