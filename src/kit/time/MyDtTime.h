#pragma once

#include "base/dates/DateTime.h"
#include "engine/frame/Clocks.h"

// The date and time by which the whole game goes.
class MyDtTime : public Object
{
public:
    explicit MyDtTime(const Clocks& clocks) : _clocks(clocks) {}

    DateTime Now() const { return DateTime::FromTicks(_clocks.LocalTicks(), DateKind::Local); }
    DateTime UtcNow() const { return DateTime::FromTicks(_clocks.UtcTicks(), DateKind::Utc); }

private:
    const Clocks& _clocks;
};
