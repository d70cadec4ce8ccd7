#include "bi/frame/ITimeProvider.h"

#include "base/math/Arithmetic.h"
#include "engine/frame/Clocks.h"

namespace Bi
{
int64_t ITimeProvider::WholeSecondsSinceStartup() const
{
    return ToInt64(RoundToEven(RealtimeSinceStartup()));
}

// Frame time, not real time: while the machine sleeps with the game open, nobody is playing.
double EngineTimeProvider::RealtimeSinceStartup() const
{
    return _clocks.UnscaledTime();
}

DateTime EngineTimeProvider::UtcNow() const
{
    return DateTime::FromTicks(_clocks.UtcTicks(), DateKind::Utc);
}

TimeSpan EngineTimeProvider::UtcOffsetAt(DateTime utc) const
{
    return {_clocks.LocalOffsetTicks(utc.Ticks())};
}
}
