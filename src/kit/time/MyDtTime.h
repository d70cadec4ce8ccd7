#pragma once

#include "base/dates/DateTime.h"
#include "engine/frame/Clocks.h"

#include <algorithm>

class IDateTimeProvider;

// The date and time for the whole game.
class MyDtTime : public Object
{
public:
    explicit MyDtTime(const Clocks& clocks) : _clocks(clocks) {}

    DateTime Now() const { return DateTime::FromTicks(_clocks.LocalTicks(), DateKind::Local); }
    DateTime UtcNow() const { return DateTime::FromTicks(_clocks.UtcTicks(), DateKind::Utc); }
    // How far the player's current time zone is ahead of UTC.
    TimeSpan ZoneOffset() const { return {_clocks.LocalOffsetTicks(_clocks.UtcTicks())}; }

    // False if the clock shows a date before the game was made. The device has then lost the date, so nothing may
    // depend on it.
    bool IsSet() const { return UtcNow().Year() >= 2024; }
    // Corrects a saved date. One that is more than a day ahead was saved while the clock was wrong, and becomes
    // "never".
    DateTime CorrectSavedDate(DateTime saved) const
    {
        return IsSet() && NowInKindOf(saved).AddDays(1) < saved ? DateTime().WithKind(saved.Kind()) : saved;
    }
    // How long ago a saved date was. Never subtract dates instead: the clock may have been wrong.
    TimeSpan Since(DateTime past) const { return NowInKindOf(past) - CorrectSavedDate(past); }
    // When a wait began, and how long it has lasted. A start in the future was saved while the clock was ahead; such a
    // wait begins now.
    DateTime CorrectStart(DateTime start) const { return std::min(start, NowInKindOf(start)); }
    TimeSpan ElapsedTime(DateTime start) const { return NowInKindOf(start) - CorrectStart(start); }
    // Whether a wait with this end is still running. If more time is left than its whole length, the clock was wrong at
    // its start, and the wait is over.
    bool IsWaiting(DateTime end, TimeSpan length) const
    {
        const TimeSpan left = end - NowInKindOf(end);
        return left > TimeSpan() && (left <= length || !IsSet());
    }
    // The time until this many midnights have passed for the player. Includes changes to and from summer time; a
    // midnight that such a change skips counts as the moment of the change.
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

    // These do nothing: the game always uses the clock of the device.
    void SetDateProvider(const IDateTimeProvider&) {}
    void SetDefaultDateProvider() {}

private:
    // The current time as UTC or local time, whichever the given date is.
    DateTime NowInKindOf(DateTime date) const { return date.Kind() == DateKind::Utc ? UtcNow() : Now(); }

    const Clocks& _clocks;
};
