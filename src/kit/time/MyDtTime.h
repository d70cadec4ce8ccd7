#pragma once

#include "base/dates/DateTime.h"
#include "engine/frame/Clocks.h"

#include <algorithm>

class IDateTimeProvider;

// The date and time by which the whole game goes.
class MyDtTime : public Object
{
public:
    explicit MyDtTime(const Clocks& clocks) : _clocks(clocks) {}

    DateTime Now() const { return DateTime::FromTicks(_clocks.LocalTicks(), DateKind::Local); }
    DateTime UtcNow() const { return DateTime::FromTicks(_clocks.UtcTicks(), DateKind::Utc); }
    // How far the player's clock is ahead of UTC where he is now.
    TimeSpan ZoneOffset() const { return {_clocks.LocalOffsetTicks(_clocks.UtcTicks())}; }

    // False while it is older than the game itself: then it has forgotten the date, and decides nothing.
    bool IsSet() const { return UtcNow().Year() >= 2024; }
    // A saved date as it counts. One more than a day ahead was written while the clock was wrong, and means "never".
    DateTime Believed(DateTime saved) const
    {
        return IsSet() && SameClock(saved).AddDays(1) < saved ? DateTime().WithKind(saved.Kind()) : saved;
    }
    // How long ago that was. Whatever waits for a time to pass asks this.
    TimeSpan Since(DateTime past) const { return SameClock(past) - Believed(past); }
    // When a wait has begun, and how long it has lasted. One that is to begin later was started while the clock was
    // ahead: it begins now.
    DateTime Begun(DateTime start) const { return std::min(start, SameClock(start)); }
    TimeSpan Lasted(DateTime start) const { return SameClock(start) - Begun(start); }
    // Whether a wait goes on that was to end then. If more is left than it lasts, the clock was wrong at its start.
    bool IsWaiting(DateTime end, TimeSpan length) const
    {
        const TimeSpan left = end - SameClock(end);
        return left > TimeSpan() && (left <= length || !IsSet());
    }
    // Until so many nights have begun for the player. A night in which the clocks change has its own length, and what
    // they leave out comes with the hour after it.
    TimeSpan UntilMidnight(int nights = 1) const
    {
        const int64_t date = Now().Date().AddDays(nights).Ticks();
        const auto [least, most] = std::minmax(
            {_clocks.LocalOffsetTicks(date - TimeSpan::TicksPerDay),
             _clocks.LocalOffsetTicks(date + TimeSpan::TicksPerDay)});
        const int64_t earliest = date - most;
        const bool hasCome = earliest + _clocks.LocalOffsetTicks(earliest) >= date;
        return {(hasCome ? earliest : date - least) - _clocks.UtcTicks()};
    }

    // The game always goes by the device's clock: no provider moves it.
    void SetDateProvider(const IDateTimeProvider&) {}
    void SetDefaultDateProvider() {}

private:
    // Now, by the clock from which that date was read.
    DateTime SameClock(DateTime date) const { return date.Kind() == DateKind::Utc ? UtcNow() : Now(); }

    const Clocks& _clocks;
};
