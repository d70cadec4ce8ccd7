#pragma once

#include "base/dates/Timestamps.h"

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
