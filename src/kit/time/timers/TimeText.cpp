#include "kit/time/timers/TimeText.h"

#include "base/errors/Errors.h"
#include "base/text/Format.h"
#include "base/text/Split.h"

#include <array>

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

std::string TimeText(int seconds, const std::vector<TimeUnitFormat>& units, std::string_view separator)
{
    std::vector<int> counts;
    bool isSingle = false;
    for (const TimeUnitFormat& unit : units)
    {
        if (unit.ConvertToSecondsValue == 0)
            throw ArgumentError("a unit of time needs a length");
        counts.push_back(seconds / unit.ConvertToSecondsValue);
        seconds %= unit.ConvertToSecondsValue;
        isSingle |= unit.IsOverloadSingle && counts.back() > 0;
    }
    std::string text;
    for (size_t i = 0; i < units.size(); ++i)
    {
        const TimeUnitFormat& unit = units[i];
        if (i > 0)
            text += separator;
        if (isSingle && !unit.IsOverloadSingle)
            continue;
        if (counts[i] > 0 || (isSingle ? unit.IsShowIfSingleZero : unit.IsShowIfZero))
            text += Format(isSingle ? unit.SingleFormat : unit.Format, counts[i]);
    }
    return text;
}

std::vector<TimeUnitFormat> WithFormats(std::vector<TimeUnitFormat> units, std::string_view formats)
{
    constexpr std::array lengths{Day, Hour, Minute, 1};
    const std::vector<std::string> parts = Split(formats, ";");
    for (TimeUnitFormat& unit : units)
        for (size_t i = 0; i < lengths.size() && i < parts.size(); ++i)
            if (unit.ConvertToSecondsValue == lengths[i])
                unit.Format = parts[i];
    return units;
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
