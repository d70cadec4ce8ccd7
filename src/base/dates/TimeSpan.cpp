#include "base/dates/TimeSpan.h"

#include "base/errors/Errors.h"
#include "base/math/Arithmetic.h"
#include "base/text/Format.h"

#include <cmath>
#include <cstdlib>

namespace
{
TimeSpan Of(double value, int64_t ticksPerUnit)
{
    return {ToInt64(std::round(value * double(ticksPerUnit)))};
}

[[noreturn]] void RefuseLength()
{
    throw RangeError("the time span is too long");
}
}

TimeSpan TimeSpan::FromDays(double days)
{
    return Of(days, TicksPerDay);
}

TimeSpan TimeSpan::FromHours(double hours)
{
    return Of(hours, TicksPerHour);
}

TimeSpan TimeSpan::FromMinutes(double minutes)
{
    return Of(minutes, TicksPerMinute);
}

TimeSpan TimeSpan::FromSeconds(double seconds)
{
    return Of(seconds, TicksPerSecond);
}

TimeSpan TimeSpan::FromMilliseconds(double milliseconds)
{
    return Of(milliseconds, TicksPerMillisecond);
}

TimeSpan TimeSpan::operator-() const
{
    return TimeSpan() - *this;
}

TimeSpan operator+(TimeSpan a, TimeSpan b)
{
    TimeSpan sum;
    if (__builtin_add_overflow(a.Ticks, b.Ticks, &sum.Ticks))
        RefuseLength();
    return sum;
}

TimeSpan operator-(TimeSpan a, TimeSpan b)
{
    TimeSpan difference;
    if (__builtin_sub_overflow(a.Ticks, b.Ticks, &difference.Ticks))
        RefuseLength();
    return difference;
}

std::string FormatValue(TimeSpan value, std::string_view)
{
    std::string text = value.Ticks < 0 ? "-" : "";
    if (value.Days() != 0)
        text += std::to_string(std::abs(value.Days())) + ".";
    text +=
        Format("{0:d2}:{1:d2}:{2:d2}", std::abs(value.Hours()), std::abs(value.Minutes()), std::abs(value.Seconds()));
    const int64_t fraction = std::abs(value.Ticks % TimeSpan::TicksPerSecond);
    return fraction ? text + Format(".{0:d7}", fraction) : text;
}
