#include "base/dates/DateText.h"

#include "base/errors/Errors.h"
#include "base/json/Archive.h"
#include "base/text/Format.h"

#include <cstdlib>

namespace
{
// Reads a text piece by piece; a piece that does not fit makes the whole reading fail.
class DateReader
{
public:
    explicit DateReader(std::string_view text) : _text(text) {}

    bool HasFailed() const { return _hasFailed; }
    bool IsAtEnd() const { return _text.empty(); }

    bool Take(char letter)
    {
        if (!_text.starts_with(letter))
            return false;
        _text.remove_prefix(1);
        return true;
    }

    void Expect(char letter) { _hasFailed |= !Take(letter); }

    int Number(int digits)
    {
        int value = 0;
        for (; digits > 0; --digits)
            value = value * 10 + Digit();
        return value;
    }

    // The digits after the point as ticks; any beyond the seventh are ignored.
    int64_t Fraction()
    {
        int64_t ticks = Digit();
        int count = 1;
        for (; !_text.empty() && _text[0] >= '0' && _text[0] <= '9'; ++count)
        {
            const int digit = Digit();
            if (count < 7)
                ticks = ticks * 10 + digit;
        }
        for (; count < 7; ++count)
            ticks *= 10;
        return ticks;
    }

private:
    int Digit()
    {
        if (_text.empty() || _text[0] < '0' || _text[0] > '9')
        {
            _hasFailed = true;
            return 0;
        }
        const int digit = _text[0] - '0';
        _text.remove_prefix(1);
        return digit;
    }

    std::string_view _text;
    bool _hasFailed = false;
};

// What can follow the day: a time, and the offset of its zone from UTC.
struct TimePart
{
    int Hour = 0;
    int Minute = 0;
    int Second = 0;
    TimeSpan Fraction;
    DateKind Kind = DateKind::None;
    TimeSpan Offset;
};

TimePart ReadTime(DateReader& reader)
{
    TimePart time;
    if (!reader.Take(' '))
        reader.Expect('T');
    time.Hour = reader.Number(2);
    reader.Expect(':');
    time.Minute = reader.Number(2);
    if (reader.Take(':'))
        time.Second = reader.Number(2);
    if (reader.Take('.'))
        time.Fraction = TimeSpan{reader.Fraction()};
    if (reader.Take('Z'))
        time.Kind = DateKind::Utc;
    else if (const bool isAhead = reader.Take('+'); isAhead || reader.Take('-'))
    {
        time.Kind = DateKind::Local;
        const int hours = reader.Number(2);
        reader.Take(':');
        time.Offset = TimeSpan::FromMinutes(hours * 60 + reader.Number(2));
        if (!isAhead)
            time.Offset = -time.Offset;
    }
    return time;
}

std::string Part(const DateTime& date, std::string_view part)
{
    const auto number = [&](int value) { return FormatValue(int64_t(value), part.size() > 1 ? "d2" : "d"); };
    switch (part[0])
    {
    case 'y':
        return part.size() > 2 ? FormatValue(int64_t(date.Year()), "d4") : number(date.Year() % 100);
    case 'M':
        return number(date.Month());
    case 'd':
        return number(date.Day());
    case 'H':
        return number(date.Hour());
    case 'h':
        return number((date.Hour() + 11) % 12 + 1);
    case 'm':
        return number(date.Minute());
    case 's':
        return number(date.Second());
    case 'f':
        return Format("{0:d7}", date.Ticks() % TimeSpan::TicksPerSecond).substr(0, part.size());
    default:
        return std::string(part);
    }
}
}

std::string FormatValue(const DateTime& date, std::string_view form)
{
    if (form.empty())
        form = "MM/dd/yyyy HH:mm:ss";
    std::string text;
    while (!form.empty())
    {
        const size_t length = std::min(form.find_first_not_of(form[0]), form.size());
        text += Part(date, form.substr(0, length));
        form.remove_prefix(length);
    }
    return text;
}

std::string ToIsoText(DateTime date, const TimeZone& zone)
{
    std::string text = FormatValue(date, "yyyy-MM-ddTHH:mm:ss");
    if (date.Ticks() % TimeSpan::TicksPerSecond != 0)
    {
        text += FormatValue(date, ".fffffff");
        text.resize(text.find_last_not_of('0') + 1);
    }
    if (date.Kind() == DateKind::Utc)
        return text + "Z";
    if (date.Kind() == DateKind::None)
        return text;
    const TimeSpan offset = zone.OffsetOfLocal(date);
    return text + (offset.Ticks < 0 ? "-" : "+") +
           Format("{0:d2}:{1:d2}", std::abs(offset.Hours()), std::abs(offset.Minutes()));
}

std::optional<DateTime> ParseIsoText(std::string_view text, const TimeZone& zone)
{
    DateReader reader(text);
    const int year = reader.Number(4);
    reader.Expect('-');
    const int month = reader.Number(2);
    reader.Expect('-');
    const int day = reader.Number(2);
    const TimePart time = reader.IsAtEnd() ? TimePart() : ReadTime(reader);
    if (reader.HasFailed() || !reader.IsAtEnd())
        return {};
    try
    {
        const DateTime date =
            DateTime(year, month, day, time.Hour, time.Minute, time.Second, time.Kind) + time.Fraction;
        if (time.Kind != DateKind::Local || zone.OffsetOfLocal(date) == time.Offset)
            return date;
        // Converts through the saved form, because that can also hold moments before year 1 in UTC.
        return DateTime::FromBinary(date.ToBinary(FixedTimeZone(time.Offset)), zone);
    }
    catch (const RangeError&)
    {
        return {};
    }
}

void ArchiveValue(Archive& archive, DateTime& date)
{
    std::string text = archive.IsReading() ? "" : ToIsoText(date, DeviceTimeZone());
    archive.Value(text);
    if (!archive.IsReading())
        return;
    const std::optional<DateTime> read = ParseIsoText(text, DeviceTimeZone());
    if (!read)
        archive.FailExpecting("a date");
    date = *read;
}
