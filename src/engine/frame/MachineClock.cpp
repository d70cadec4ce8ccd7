#include "engine/frame/MachineClock.h"

#include <chrono>
#include <cmath>
#include <ctime>

namespace
{
constexpr int64_t TicksUntil1970 = 719'162ll * 86'400 * TicksPerSecond;

double SteadySeconds()
{
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}
}

SystemClock::SystemClock() : _start(SteadySeconds()) {}

double SystemClock::RealSeconds() const
{
    return SteadySeconds() - _start;
}

int64_t SystemClock::UtcTicks() const
{
    using Ticks = std::chrono::duration<int64_t, std::ratio<1, TicksPerSecond>>;
    const auto now = std::chrono::system_clock::now().time_since_epoch();
    return TicksUntil1970 + std::chrono::duration_cast<Ticks>(now).count();
}

int64_t SystemClock::LocalOffsetTicks(int64_t utcTicks) const
{
    const std::time_t seconds = (utcTicks - TicksUntil1970) / TicksPerSecond;
    std::tm local{};
    return localtime_r(&seconds, &local) ? local.tm_gmtoff * TicksPerSecond : 0;
}

int64_t ManualClock::UtcTicks() const
{
    return _utcAtStart + std::llround(_realSeconds * TicksPerSecond);
}
