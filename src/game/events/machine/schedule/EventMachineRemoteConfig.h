#pragma once

#include "game/events/machine/schedule/EventMachineEventConfig.h"
#include "kit/config/documents/JsonConfig.h"

using EventMachineEntries = OrderedMap<EventMachineMechanicType, std::shared_ptr<const EventMachineEventConfig>>;

// The schedule of all timed events.
struct EventMachineConfig
{
    // In the order of the document. If several events could start but only one may, the first one does.
    EventMachineEntries Events;
    int WeeksCycle = 0;
    bool IsUseWeekDelay = false;

    void Fields(Archive& a);
};

class EventMachineRemoteConfig : public JsonConfig<EventMachineConfig>
{
public:
    EventMachineRemoteConfig() : JsonConfig("event_machine_config") {}
};
