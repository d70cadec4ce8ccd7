#pragma once

#include "engine/frame/MachineClock.h"

#include <string>

// Sets the device's time zone, such as "Europe/Berlin", for the whole process: clocks and saved dates both follow it.
// A name that the system does not know is an error.
void SetProcessTimeZone(const std::string& name);

// A manual clock in the device's time zone.
class ZonedManualClock : public ManualClock
{
public:
    int64_t LocalOffsetTicks(int64_t utcTicks) const override;
};
