#pragma once

#include "base/events/Event.h"

// Whatever counts down and can be shown by a countdown view.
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
