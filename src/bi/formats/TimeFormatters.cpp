#include "bi/formats/TimeFormatters.h"

#include "base/errors/Errors.h"
#include "base/text/Format.h"

namespace Bi
{
int TimeSpanValueFormatter::GetValueFromSpan(TimeSpan timeSpan, KeyTimeMeasures keyTimeMeasures, bool totalValue)
{
    const auto value = [&](int64_t ticksPerUnit, int part)
    { return totalValue ? int(timeSpan.Ticks / ticksPerUnit) : part; };
    switch (keyTimeMeasures)
    {
    case KeyTimeMeasures::Days:
        return timeSpan.Days();
    case KeyTimeMeasures::Hours:
        return value(TimeSpan::TicksPerHour, timeSpan.Hours());
    case KeyTimeMeasures::Minutes:
        return value(TimeSpan::TicksPerMinute, timeSpan.Minutes());
    case KeyTimeMeasures::Seconds:
        return value(TimeSpan::TicksPerSecond, timeSpan.Seconds());
    }
    throw RangeError("keyTimeMeasures");
}

TextValueTime TimeSpanValueFormatter::GetTextValueTime(
    TimeSpan timeSpan, KeyTimeMeasures keyTimeMeasures, bool totalValue) const
{
    return {
        GetValueFromSpan(timeSpan, keyTimeMeasures, totalValue), _texts.TextMeasure(keyTimeMeasures), keyTimeMeasures};
}

std::string TimeSpanValueFormatter::FormatUnits(TimeSpan timeSpan, KeyTimeMeasures first, int smallerUnits) const
{
    std::string text = GetTextValueTime(timeSpan, first, true).ToString();
    for (int step = 1; step <= smallerUnits; ++step)
    {
        const TextValueTime part = GetTextValueTime(timeSpan, KeyTimeMeasures(int(first) + step), false);
        text += Format(" {0:d2}{1}", part.Value, part.TimeSuffix);
    }
    return text;
}

std::string FormatterOneValueType::FormatTime(TimeSpan timeSpan) const
{
    return _values.GetTextValueTime(timeSpan, _measures, _isTotal).ToString();
}

std::string FormatterTimeOneValue::FormatTime(TimeSpan timeSpan) const
{
    for (const KeyTimeMeasures unit : {KeyTimeMeasures::Days, KeyTimeMeasures::Hours, KeyTimeMeasures::Minutes})
        if (TimeSpanValueFormatter::GetValueFromSpan(timeSpan, unit, false) >= 1)
            return _values.GetTextValueTime(timeSpan, unit, _isTotal).ToString();
    return _values.GetTextValueTime(timeSpan, KeyTimeMeasures::Seconds, _isTotal).ToString();
}

std::string FormatterTimerHourMinutes::FormatTime(TimeSpan timeSpan) const
{
    if (timeSpan.Hours() < 1)
        return _values.FormatUnits(timeSpan, KeyTimeMeasures::Minutes, 0);
    return _values.FormatUnits(timeSpan, KeyTimeMeasures::Hours, 1);
}

std::string FormatterTimerTwoValues::FormatTime(TimeSpan timeSpan) const
{
    if (timeSpan.Days() >= 1)
        return _values.FormatUnits(timeSpan, KeyTimeMeasures::Days, 1);
    return _values.FormatUnits(timeSpan, timeSpan.Hours() < 1 ? KeyTimeMeasures::Minutes : KeyTimeMeasures::Hours, 1);
}

std::string FormatterTimerThreeValue::FormatTime(TimeSpan timeSpan) const
{
    return _values.FormatUnits(timeSpan, timeSpan.Days() < 1 ? KeyTimeMeasures::Hours : KeyTimeMeasures::Days, 2);
}
}
