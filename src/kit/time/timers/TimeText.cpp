#include "kit/time/timers/TimeText.h"

#include "base/text/Format.h"
#include "base/text/Split.h"

namespace
{
constexpr int Minute = 60;
constexpr int Hour = 60 * Minute;
constexpr int Day = 24 * Hour;
}

std::vector<TimeUnitFormat> ClockFormat()
{
    return {{Hour, "{0}:", false}, {Minute, "{0:d2}:"}, {1, "{0:d2}"}};
}

std::string TimeText(int seconds, const std::vector<TimeUnitFormat>& units)
{
    std::string text;
    for (const TimeUnitFormat& unit : units)
    {
        const int count = seconds / unit.Seconds;
        seconds -= count * unit.Seconds;
        if (count > 0 || unit.IsShownIfZero)
            text += Format(unit.Format, count);
    }
    return text;
}

std::string ShortTimeText(int seconds, std::string_view formats)
{
    std::vector<std::string> parts = Split(formats, ";");
    parts.resize(4, "{0} ");
    std::vector<TimeUnitFormat> units{{1, parts[3]}};
    if (seconds >= Day)
        units = {{Day, parts[0]}, {Hour, parts[1], false}};
    else if (seconds >= Minute)
        units = {{Hour, parts[1], false}, {Minute, parts[2], false}};
    return std::string(Trim(TimeText(seconds, units)));
}
