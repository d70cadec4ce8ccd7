#include "engine/frame/MachineClock.h"

#include "base/dates/TimeZone.h"

#include <chrono>
#include <cmath>
#include <ctime>

namespace
{
// Unlike the standard library's steady clock it goes on while the device sleeps.
double SteadySeconds()
{
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return double(now.tv_sec) + double(now.tv_nsec) / 1e9;
}
}

SystemClock::SystemClock() : _start(SteadySeconds()) {}

double SystemClock::RealSeconds() const
{
    return SteadySeconds() - _start;
}

int64_t SystemClock::UtcTicks() const
{
    using Ticks = std::chrono::duration<int64_t, std::ratio<1, TimeSpan::TicksPerSecond>>;
    const auto now = std::chrono::system_clock::now().time_since_epoch();
    return DateTime::UnixEpoch().Ticks() + std::chrono::duration_cast<Ticks>(now).count();
}

int64_t SystemClock::LocalOffsetTicks(int64_t utcTicks) const
{
    return DeviceTimeZone().OffsetOfUtc(DateTime::FromTicks(utcTicks, DateKind::Utc)).Ticks;
}

void SystemClock::OnFrame(double)
{
    tzset();
}

int64_t ManualClock::UtcTicks() const
{
    return _utcAtStart + std::llround(_realSeconds * TimeSpan::TicksPerSecond);
}
