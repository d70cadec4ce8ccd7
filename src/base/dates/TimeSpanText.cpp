#include "base/dates/TimeSpan.h"
#include "base/json/Archive.h"
#include "base/text/Format.h"

#include <regex>

std::optional<TimeSpan> ParseTimeSpan(std::string_view text)
{
    static const std::regex form(R"((-?)(?:(\d{1,7})\.)?([01]\d|2[0-3]):([0-5]\d):([0-5]\d)(?:\.(\d{1,7}))?)");
    std::match_results<std::string_view::const_iterator> parts;
    if (!std::regex_match(text.begin(), text.end(), parts, form))
        return {};
    const auto number = [&](int part) { return parts[part].matched ? std::stoll(parts[part].str()) : 0; };
    std::string fraction = parts[6].str();
    fraction.resize(7, '0');

    const TimeSpan span{
        number(2) * TimeSpan::TicksPerDay + number(3) * TimeSpan::TicksPerHour + number(4) * TimeSpan::TicksPerMinute +
        number(5) * TimeSpan::TicksPerSecond + std::stoll(fraction)};
    return parts[1].length() > 0 ? -span : span;
}

void ArchiveValue(Archive& archive, TimeSpan& value)
{
    std::string text = archive.IsReading() ? "" : FormatValue(value, {});
    archive.Value(text);
    if (!archive.IsReading())
        return;
    const std::optional<TimeSpan> read = ParseTimeSpan(text);
    if (!read)
        archive.FailExpecting("a length of time");
    value = *read;
}

std::string TimeToStringFormat(int seconds)
{
    return Format("{0:d2}:{1:d2}:{2:d2}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}
