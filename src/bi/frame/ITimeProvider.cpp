#include "bi/frame/ITimeProvider.h"

#include "base/math/Arithmetic.h"
#include "engine/frame/Clocks.h"

namespace Bi
{
namespace
{
constexpr int64_t FileTimeEpochTicks = 584'388 * TimeSpan::TicksPerDay;
}

int64_t ITimeProvider::WholeSecondsSinceStartup() const
{
    return ToInt64(RoundToEven(RealtimeSinceStartup()));
}

double EngineTimeProvider::RealtimeSinceStartup() const
{
    return _clocks.RealTime();
}

DateTime EngineTimeProvider::UtcNow() const
{
    return DateTime::FromTicks(_clocks.UtcTicks(), DateKind::Utc);
}

TimeSpan EngineTimeProvider::UtcOffsetAt(DateTime utc) const
{
    return {_clocks.LocalOffsetTicks(utc.Ticks())};
}

int64_t ToFileTime(DateTime utc)
{
    return utc.Ticks() - FileTimeEpochTicks;
}

DateTime FromFileTime(int64_t fileTime)
{
    const bool isDate = fileTime >= 0 && fileTime <= ToFileTime(DateTime::Max().AddDays(-1));
    return DateTime::FromTicks(FileTimeEpochTicks + (isDate ? fileTime : 0), DateKind::Utc);
}

int64_t ToUnixMilliseconds(DateTime utc)
{
    return (utc - DateTime::UnixEpoch()).Ticks / TimeSpan::TicksPerMillisecond;
}
}
