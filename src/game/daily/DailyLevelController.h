#pragma once

#include "kit/time/timers/ITimerController.h"

// The daily level; it counts down to the next one.
class DailyLevelController : public Object, public ITimerController
{
public:
    int TotalSeconds() const override { return 0; }
    bool IsUpdateTimer() const override { return false; }
};
