#include "base/dates/TimeZone.h"

#include <algorithm>
#include <ctime>

TimeSpan TimeZone::OffsetOfLocal(DateTime local) const
{
    const auto at = [](int64_t ticks)
    { return DateTime::FromTicks(std::clamp<int64_t>(ticks, 0, DateTime::Max().Ticks()), DateKind::Utc); };

    const TimeSpan before = OffsetOfUtc(at(local.Ticks() - TimeSpan::TicksPerDay));
    const TimeSpan after = OffsetOfUtc(at(local.Ticks() + TimeSpan::TicksPerDay));
    const bool isBefore = OffsetOfUtc(at(local.Ticks() - before.Ticks)) == before;
    const bool isAfter = OffsetOfUtc(at(local.Ticks() - after.Ticks)) == after;
    if (isBefore == isAfter)
        return std::min(before, after);
    return isBefore ? before : after;
}

TimeSpan DeviceTimeZone::OffsetOfUtc(DateTime utc) const
{
    const std::time_t seconds = (utc.Ticks() - DateTime::UnixEpoch().Ticks()) / TimeSpan::TicksPerSecond;
    std::tm local{};
    if (!localtime_r(&seconds, &local))
        return {};
    // Historical offsets include odd seconds, which the text of a date cannot express.
    return {local.tm_gmtoff / 60 * TimeSpan::TicksPerMinute};
}
