#pragma once

#include "base/dates/TimeSpan.h"
#include "base/text/Format.h"

// "-1.02:03:04.5000000": days and the seven digits of a fraction only when there are any.
inline std::string TimeSpanText(TimeSpan span)
{
    const TimeSpan length = span.Ticks < 0 ? -span : span;
    std::string text = span.Ticks < 0 ? "-" : "";
    if (length.Days() > 0)
        text += Format("{0}.", length.Days());
    text += Format("{0:d2}:{1:d2}:{2:d2}", length.Hours(), length.Minutes(), length.Seconds());
    if (const int64_t fraction = length.Ticks % TimeSpan::TicksPerSecond)
        text += Format(".{0:d7}", fraction);
    return text;
}
