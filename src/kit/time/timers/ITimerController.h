#pragma once

#include "base/events/Event.h"

// A countdown that a TimerView can show.
class ITimerController
{
public:
    virtual ~ITimerController() = default;

    // Whole seconds left.
    virtual int TotalSeconds() const = 0;
    // Whether the countdown is running.
    virtual bool IsUpdateTimer() const = 0;

    Event<> OnTimerStart;
    Event<> OnTimerEnd;
};
