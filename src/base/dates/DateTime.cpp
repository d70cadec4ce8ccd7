#include "base/dates/DateTime.h"

#include "base/dates/TimeZone.h"
#include "base/errors/Errors.h"

#include <algorithm>
#include <chrono>

namespace
{
constexpr int64_t MaxTicks = 3155378975999999999;
constexpr std::chrono::sys_days FirstDay = std::chrono::year(1) / 1 / 1;

// The lower 62 bits of a saved date hold its ticks.
constexpr int64_t TickMask = 0x3FFFFFFFFFFFFFFF;

std::chrono::year_month_day Calendar(int64_t ticks)
{
    return FirstDay + std::chrono::days(ticks / TimeSpan::TicksPerDay);
}

int64_t CheckedTicks(int64_t ticks)
{
    if (ticks < 0 || ticks > MaxTicks)
        throw RangeError("a date before year 1 or after year 9999");
    return ticks;
}

int64_t Clamped(int64_t ticks)
{
    return std::clamp<int64_t>(ticks, 0, MaxTicks);
}
}

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, DateKind kind) : _kind(kind)
{
    const std::chrono::year_month_day date{
        std::chrono::year(year), std::chrono::month(unsigned(month)), std::chrono::day(unsigned(day))};
    const bool isTime = hour >= 0 && hour < 24 && minute >= 0 && minute < 60 && second >= 0 && second < 60;
    if (year < 1 || year > 9999 || month < 1 || month > 12 || day < 1 || day > 31 || !date.ok() || !isTime)
        throw RangeError("there is no such date");
    const int64_t days = (std::chrono::sys_days(date) - FirstDay).count();
    _ticks = days * TimeSpan::TicksPerDay + hour * TimeSpan::TicksPerHour + minute * TimeSpan::TicksPerMinute +
             second * TimeSpan::TicksPerSecond;
}

DateTime DateTime::FromTicks(int64_t ticks, DateKind kind)
{
    DateTime date;
    date._ticks = CheckedTicks(ticks);
    date._kind = kind;
    return date;
}

DateTime DateTime::Max()
{
    return FromTicks(MaxTicks);
}

DateTime DateTime::UnixEpoch()
{
    return DateTime(1970, 1, 1, 0, 0, 0, DateKind::Utc);
}

int DateTime::Year() const
{
    return int(Calendar(_ticks).year());
}

int DateTime::Month() const
{
    return int(unsigned(Calendar(_ticks).month()));
}

int DateTime::Day() const
{
    return int(unsigned(Calendar(_ticks).day()));
}

::DayOfWeek DateTime::DayOfWeek() const
{
    // Ticks count from 0001-01-01, which was a Monday.
    return ::DayOfWeek((_ticks / TimeSpan::TicksPerDay + 1) % 7);
}

DateTime DateTime::AddMonths(int months) const
{
    const int64_t index = int64_t(Year()) * 12 + Month() - 1 + months;
    if (index < 12 || index >= 120'000)
        throw RangeError("a date before year 1 or after year 9999");
    const int year = int(index / 12);
    const int month = int(index % 12) + 1;
    const DateTime midnight(year, month, std::min(Day(), DaysInMonth(year, month)), 0, 0, 0, _kind);
    return midnight + TimeOfDay();
}

DateTime DateTime::ToLocal(const TimeZone& zone) const
{
    if (_kind == DateKind::Local)
        return *this;
    return FromTicks(Clamped(_ticks + zone.OffsetOfUtc(*this).Ticks), DateKind::Local);
}

DateTime DateTime::ToUtc(const TimeZone& zone) const
{
    return FromTicks(
        _kind == DateKind::Local ? Clamped(_ticks - zone.OffsetOfLocal(*this).Ticks) : _ticks, DateKind::Utc);
}

int64_t DateTime::ToBinary(const TimeZone& zone) const
{
    // The first local hours of year 1 can be before year 1 in UTC; their negative ticks wrap within the 62 bits.
    const int64_t ticks = _kind == DateKind::Local ? _ticks - zone.OffsetOfLocal(*this).Ticks : _ticks;
    return int64_t(uint64_t(ticks & TickMask) | uint64_t(_kind) << 62);
}

DateTime DateTime::FromBinary(int64_t packed, const TimeZone& zone)
{
    const bool isLocal = packed < 0;
    int64_t ticks = packed & TickMask;
    if (!isLocal)
        return FromTicks(ticks, packed >> 62 ? DateKind::Utc : DateKind::None);
    if (ticks > TickMask - TimeSpan::TicksPerDay)
        ticks -= TickMask + 1;
    const DateTime utc = FromTicks(Clamped(ticks), DateKind::Utc);
    return FromTicks(Clamped(ticks + zone.OffsetOfUtc(utc).Ticks), DateKind::Local);
}

DateTime operator+(DateTime date, TimeSpan span)
{
    return DateTime::FromTicks((TimeSpan{date._ticks} + span).Ticks, date._kind);
}

int DaysInMonth(int year, int month)
{
    const auto last = std::chrono::year(year) / std::chrono::month(unsigned(month)) / std::chrono::last;
    if (!last.ok())
        throw RangeError("there is no such month");
    return int(unsigned(last.day()));
}
