#include "engine/journeys/JourneyTimeZone.h"

#include "base/dates/TimeZone.h"
#include "base/errors/Errors.h"

#include <cstdlib>
#include <ctime>
#include <filesystem>

void SetProcessTimeZone(const std::string& name)
{
    // The C library would silently use UTC instead.
    if (name != "UTC" && !std::filesystem::is_regular_file("/usr/share/zoneinfo/" + name))
        throw ArgumentError("there is no time zone " + name);
    setenv("TZ", name.c_str(), 1);
    tzset();
}

int64_t ZonedManualClock::LocalOffsetTicks(int64_t utcTicks) const
{
    const TimeSpan offset = DeviceTimeZone().OffsetOfUtc(DateTime::FromTicks(utcTicks, DateKind::Utc));
    return ManualClock::LocalOffsetTicks(utcTicks) + offset.Ticks;
}
