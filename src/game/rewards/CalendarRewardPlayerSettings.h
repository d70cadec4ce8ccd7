#pragma once

#include "base/objects/Object.h"

#include <string>

// The login calendar.
class CalendarRewardPlayerSettings : public Object
{
public:
    // Whether today's reward waits.
    bool CanBeShown() const { return _canBeShown; }
    // For tests.
    void SetCanBeShown(bool value) { _canBeShown = value; }

    std::string StoreCalendarRewardState() const { return {}; }

private:
    bool _canBeShown = false;
};
