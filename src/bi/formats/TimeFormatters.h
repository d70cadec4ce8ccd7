#pragma once

#include "base/dates/TimeSpan.h"

#include <string>

// Lengths of time as short texts, such as "1h 05m".
namespace Bi
{
enum class KeyTimeMeasures
{
    Days = 0,
    Hours = 1,
    Minutes = 2,
    Seconds = 3
};

class IProviderTextTime
{
public:
    virtual ~IProviderTextTime() = default;
    // The suffix of a number in this unit, such as "h".
    virtual std::string TextMeasure(KeyTimeMeasures keyTimeMeasures) const = 0;
};

struct TextValueTime
{
    int Value = 0;
    std::string TimeSuffix;
    KeyTimeMeasures Measure = KeyTimeMeasures::Days;

    std::string ToString() const { return std::to_string(Value) + TimeSuffix; }
};

// Writes one unit of a length of time: with totalValue the whole length in that unit, otherwise what a clock shows.
class TimeSpanValueFormatter
{
public:
    explicit TimeSpanValueFormatter(const IProviderTextTime& providerTextTime) : _texts(providerTextTime) {}

    static int GetValueFromSpan(TimeSpan timeSpan, KeyTimeMeasures keyTimeMeasures, bool totalValue);
    TextValueTime GetTextValueTime(TimeSpan timeSpan, KeyTimeMeasures keyTimeMeasures, bool totalValue) const;
    // The total of the first unit, followed by this many smaller units with two digits each.
    std::string FormatUnits(TimeSpan timeSpan, KeyTimeMeasures first, int smallerUnits) const;

private:
    const IProviderTextTime& _texts;
};

class ITimeFormatter
{
public:
    explicit ITimeFormatter(const IProviderTextTime& providerTextTime) : _values(providerTextTime) {}
    virtual ~ITimeFormatter() = default;
    virtual std::string FormatTime(TimeSpan timeSpan) const = 0;

protected:
    TimeSpanValueFormatter _values;
};

// Always the same unit.
class FormatterOneValueType : public ITimeFormatter
{
public:
    FormatterOneValueType(const IProviderTextTime& providerTextTime, KeyTimeMeasures measures, bool isTotal)
        : ITimeFormatter(providerTextTime),
          _measures(measures),
          _isTotal(isTotal)
    {
    }

    std::string FormatTime(TimeSpan timeSpan) const override;

private:
    KeyTimeMeasures _measures;
    bool _isTotal;
};

// The largest unit that is not 0.
class FormatterTimeOneValue : public ITimeFormatter
{
public:
    FormatterTimeOneValue(const IProviderTextTime& providerTextTime, bool totalTimeValue)
        : ITimeFormatter(providerTextTime),
          _isTotal(totalTimeValue)
    {
    }

    std::string FormatTime(TimeSpan timeSpan) const override;

private:
    bool _isTotal;
};

// "26h 05m", or "5m".
class FormatterTimerHourMinutes : public ITimeFormatter
{
public:
    using ITimeFormatter::ITimeFormatter;
    std::string FormatTime(TimeSpan timeSpan) const override;
};

// "2d 03h", "1h 05m" or "5m 09s".
class FormatterTimerTwoValues : public ITimeFormatter
{
public:
    using ITimeFormatter::ITimeFormatter;
    std::string FormatTime(TimeSpan timeSpan) const override;
};

// "2d 03h 00m" or "1h 05m 09s".
class FormatterTimerThreeValue : public ITimeFormatter
{
public:
    using ITimeFormatter::ITimeFormatter;
    std::string FormatTime(TimeSpan timeSpan) const override;
};
}
