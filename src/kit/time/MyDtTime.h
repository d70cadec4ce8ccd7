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

    // How long ago that was. A date more than a day ahead was saved while the clock was wrong, and is long past; but a
    // clock older than the game itself has no say.
    TimeSpan Since(DateTime past) const
    {
        const DateTime now = past.Kind() == DateKind::Utc ? UtcNow() : Now();
        const bool isImpossible = now.AddDays(1) < past && now.Year() >= 2024;
        return isImpossible ? TimeSpan::FromDays(36500) : now - past;
    }

    // The game always goes by the device's clock: no provider moves it.
    void SetDateProvider(const IDateTimeProvider&) {}
    void SetDefaultDateProvider() {}

private:
    const Clocks& _clocks;
};
