#pragma once

#include "base/dates/DateTime.h"

// How far local clocks are ahead of UTC.
class TimeZone
{
public:
    virtual ~TimeZone() = default;

    virtual TimeSpan OffsetOfUtc(DateTime utc) const = 0;

    // When clocks change, some local times occur twice or never; they count as winter time.
    TimeSpan OffsetOfLocal(DateTime local) const;
};

// The time zone that the device is set to.
class DeviceTimeZone : public TimeZone
{
public:
    TimeSpan OffsetOfUtc(DateTime utc) const override;
};

// The same offset all year round.
class FixedTimeZone : public TimeZone
{
public:
    explicit FixedTimeZone(TimeSpan offset) : _offset(offset) {}
    TimeSpan OffsetOfUtc(DateTime) const override { return _offset; }

private:
    TimeSpan _offset;
};
