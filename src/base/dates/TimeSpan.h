#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

class Archive;

// A length of time in ticks of 100 nanoseconds; it may be negative.
struct TimeSpan
{
    static constexpr int64_t TicksPerMillisecond = 10'000;
    static constexpr int64_t TicksPerSecond = 1000 * TicksPerMillisecond;
    static constexpr int64_t TicksPerMinute = 60 * TicksPerSecond;
    static constexpr int64_t TicksPerHour = 60 * TicksPerMinute;
    static constexpr int64_t TicksPerDay = 24 * TicksPerHour;

    int64_t Ticks = 0;

    // Rounded to the nearest tick; a length that does not fit is an error.
    static TimeSpan FromDays(double days);
    static TimeSpan FromHours(double hours);
    static TimeSpan FromMinutes(double minutes);
    static TimeSpan FromSeconds(double seconds);
    static TimeSpan FromMilliseconds(double milliseconds);

    // The whole length in one unit.
    double TotalDays() const { return double(Ticks) / double(TicksPerDay); }
    double TotalHours() const { return double(Ticks) / double(TicksPerHour); }
    double TotalSeconds() const { return double(Ticks) / double(TicksPerSecond); }

    // The parts as a clock shows them: whole days, then 0 to 23 hours and so on, all with the sign of the length.
    int Days() const { return int(Ticks / TicksPerDay); }
    int Hours() const { return int(Ticks / TicksPerHour % 24); }
    int Minutes() const { return int(Ticks / TicksPerMinute % 60); }
    int Seconds() const { return int(Ticks / TicksPerSecond % 60); }
    int Milliseconds() const { return int(Ticks / TicksPerMillisecond % 1000); }

    TimeSpan operator-() const;
    auto operator<=>(const TimeSpan&) const = default;
};

TimeSpan operator+(TimeSpan a, TimeSpan b);
TimeSpan operator-(TimeSpan a, TimeSpan b);

// "1.02:03:04.5": days and fractions only when there are any.
std::string FormatValue(TimeSpan value, std::string_view form);

// Reads what FormatValue writes.
std::optional<TimeSpan> ParseTimeSpan(std::string_view text);

// Records store lengths of time in this text form.
void ArchiveValue(Archive& archive, TimeSpan& value);

// "01:02:05"; hours continue past 24.
std::string TimeToStringFormat(int seconds);
