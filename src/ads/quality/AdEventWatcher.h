#pragma once

#include "ads/AdFormat.h"
#include "base/dates/DateTime.h"

#include <map>

class Clocks;

enum class AdEventTypes
{
    Display = 0,
};

struct AdEventContainer
{
    std::string AdUnitId;
    AdEventTypes Type = AdEventTypes::Display;
    // In UTC.
    DateTime EventTime;
};

// Remembers what has happened to ads in the last ten minutes.
class AdEventWatcher
{
public:
    explicit AdEventWatcher(const Clocks& clocks) : _clocks(clocks) {}

    void AddEvent(AdFormat format, AdEventContainer event);
    // Format by format, the oldest first.
    std::vector<AdEventContainer> TryGetEventTime(const std::vector<AdFormat>& formats, AdEventTypes type);

private:
    void Clean();

    const Clocks& _clocks;
    std::map<AdFormat, std::vector<AdEventContainer>> _events;
};
