#pragma once

#include "base/dates/DateTime.h"

#include <string>

class Archive;

// A time in a document of the cloud: "2026-03-01T18:30:00.0000000Z".
struct CloudTime
{
    CloudTime() = default;
    // A local date is converted, any other counts as UTC. The smallest date means "never" in every time zone.
    CloudTime(DateTime date);

    // In the device's time zone.
    DateTime Local() const;
    std::string Text() const;

    bool operator==(const CloudTime&) const = default;

    DateTime Utc;
};

void ArchiveValue(Archive& archive, CloudTime& time);

// Milliseconds since 1970, as the answers and the tournament count them.
int64_t ToUnixMilliseconds(DateTime utc);
DateTime FromUnixMilliseconds(int64_t milliseconds);
