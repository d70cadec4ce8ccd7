#include "ads/quality/AdEventWatcher.h"

#include "ads/quality/AdLifecycleDataModel.h"

void AdEventWatcher::AddEvent(AdFormat format, AdEventContainer event)
{
    // Old events are removed here too, since nobody may call TryGetEventTime for hours.
    Clean();
    _events[format].push_back(std::move(event));
}

std::vector<AdEventContainer> AdEventWatcher::TryGetEventTime(const std::vector<AdFormat>& formats, AdEventTypes type)
{
    Clean();
    std::vector<AdEventContainer> found;
    for (const AdFormat format : formats)
        for (const AdEventContainer& event : _events[format])
            if (event.Type == type)
                found.push_back(event);
    return found;
}

void AdEventWatcher::Clean()
{
    const DateTime oldest = UtcNowOf(_clocks) - TimeSpan::FromSeconds(10 * 60);
    for (auto& [format, events] : _events)
        std::erase_if(events, [oldest](const AdEventContainer& event) { return event.EventTime < oldest; });
}
