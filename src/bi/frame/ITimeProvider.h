#pragma once

#include "base/dates/DateTime.h"
#include "base/objects/Object.h"

class Clocks;

namespace Bi
{
// The clocks of the device. The library never reads the game's own date.
class ITimeProvider
{
public:
    virtual ~ITimeProvider() = default;

    virtual double RealtimeSinceStartup() const = 0;
    virtual DateTime UtcNow() const = 0;
    // How far local time is ahead of UTC at that moment.
    virtual TimeSpan UtcOffsetAt(DateTime utc) const = 0;

    TimeSpan GetUtcOffset() const { return UtcOffsetAt(UtcNow()); }
    // Halves are rounded to the nearest even number.
    int64_t WholeSecondsSinceStartup() const;
    DateTime ToLocal(DateTime utc) const { return (utc + UtcOffsetAt(utc)).WithKind(DateKind::Local); }
};

class EngineTimeProvider : public Object, public ITimeProvider
{
public:
    explicit EngineTimeProvider(Clocks& clocks) : _clocks(clocks) {}

    double RealtimeSinceStartup() const override;
    DateTime UtcNow() const override;
    TimeSpan UtcOffsetAt(DateTime utc) const override;

private:
    Clocks& _clocks;
};
}
