#pragma once

#include "base/dates/DateTime.h"
#include "engine/frame/Clocks.h"

class IDateTimeProvider;

// The date and time by which the whole game goes.
class MyDtTime : public Object
{
public:
    explicit MyDtTime(const Clocks& clocks) : _clocks(clocks) {}

    DateTime Now() const { return DateTime::FromTicks(_clocks.LocalTicks(), DateKind::Local); }
    DateTime UtcNow() const { return DateTime::FromTicks(_clocks.UtcTicks(), DateKind::Utc); }

    // The game always goes by the device's clock: no provider moves it.
    void SetDateProvider(const IDateTimeProvider&) {}
    void SetDefaultDateProvider() {}

private:
    const Clocks& _clocks;
};
