#include "base/dates/Timestamps.h"

namespace
{
constexpr int64_t FileTimeEpochTicks = 584'388 * TimeSpan::TicksPerDay;
}

int64_t ToUnixMilliseconds(DateTime utc)
{
    return (utc - DateTime::UnixEpoch()).Ticks / TimeSpan::TicksPerMillisecond;
}

DateTime FromUnixMilliseconds(int64_t milliseconds)
{
    return DateTime::UnixEpoch() + TimeSpan::FromMilliseconds(double(milliseconds));
}

int64_t ToFileTime(DateTime utc)
{
    return utc.Ticks() - FileTimeEpochTicks;
}

DateTime FromFileTime(int64_t fileTime)
{
    // Leaves a margin of one day, so that the result can still be converted to local time.
    const bool isDate = fileTime >= 0 && fileTime <= ToFileTime(DateTime::Max().AddDays(-1));
    return DateTime::FromTicks(FileTimeEpochTicks + (isDate ? fileTime : 0), DateKind::Utc);
}
