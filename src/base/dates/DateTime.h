#pragma once

#include "base/dates/TimeSpan.h"
#include "base/enums/Enum.h"

#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

class Archive;
class TimeZone;

ENUM(DayOfWeek, Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday)

// Which clock a date was read from.
enum class DateKind
{
    None,
    Utc,
    Local
};

// A day and a time from year 1 to 9999, in ticks of 100 nanoseconds. Comparisons and differences ignore the kind.
class DateTime
{
public:
    // The earliest date, 0001-01-01. It often stands for "never".
    DateTime() = default;

    // A day or time that does not exist is an error.
    DateTime(
        int year, int month, int day, int hour = 0, int minute = 0, int second = 0, DateKind kind = DateKind::None);

    static DateTime FromTicks(int64_t ticks, DateKind kind = DateKind::None);
    static DateTime Max();
    static DateTime UnixEpoch();

    int64_t Ticks() const { return _ticks; }
    DateKind Kind() const { return _kind; }
    DateTime WithKind(DateKind kind) const { return FromTicks(_ticks, kind); }

    int Year() const;
    int Month() const;
    int Day() const;
    int Hour() const { return TimeOfDay().Hours(); }
    int Minute() const { return TimeOfDay().Minutes(); }
    int Second() const { return TimeOfDay().Seconds(); }
    int Millisecond() const { return TimeOfDay().Milliseconds(); }
    ::DayOfWeek DayOfWeek() const;

    // Midnight of the same day.
    DateTime Date() const { return FromTicks(_ticks - TimeOfDay().Ticks, _kind); }
    TimeSpan TimeOfDay() const { return {_ticks % TimeSpan::TicksPerDay}; }

    // Keeps the day of the month, or uses the last one when the new month is shorter.
    DateTime AddMonths(int months) const;
    DateTime AddDays(double days) const { return *this + TimeSpan::FromDays(days); }
    DateTime AddHours(double hours) const { return *this + TimeSpan::FromHours(hours); }

    // Both treat a date without a kind as UTC.
    DateTime ToLocal(const TimeZone& zone) const;
    DateTime ToUtc(const TimeZone& zone) const;

    // The 64-bit number as which a date is saved: its ticks and kind. Local dates are converted to UTC for it.
    int64_t ToBinary(const TimeZone& zone) const;
    static DateTime FromBinary(int64_t packed, const TimeZone& zone);

    friend DateTime operator+(DateTime date, TimeSpan span);
    friend DateTime operator-(DateTime date, TimeSpan span) { return date + -span; }
    friend TimeSpan operator-(DateTime a, DateTime b) { return {a._ticks - b._ticks}; }
    friend bool operator==(DateTime a, DateTime b) { return a._ticks == b._ticks; }
    friend auto operator<=>(DateTime a, DateTime b) { return a._ticks <=> b._ticks; }

private:
    int64_t _ticks = 0;
    DateKind _kind = DateKind::None;
};

int DaysInMonth(int year, int month);

// The text of a date in a form such as "yyyy-MM-dd" or "dd.MM.yyyy HH:mm:ss.fff"; hh counts to 12.
std::string FormatValue(const DateTime& date, std::string_view form);

// Records hold dates as ISO texts, with the device's time zone.
void ArchiveValue(Archive& archive, DateTime& date);
