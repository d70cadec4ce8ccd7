#include "game/events/machine/EventMachineModelSourcePrefs.h"

#include "game/events/machine/EventMachineMapper.h"

void EventMachineModel::Fields(Archive& a)
{
    std::vector<EventMachineEvent> events;
    for (const EventRecord& event : _activeEvents)
        events.push_back(*event);
    a("active_events", events);
    if (!a.IsReading())
        return;

    _activeEvents.clear();
    std::set<EventMechanicType> mechanics;
    for (const EventMachineEvent& event : events)
    {
        if (EventMachineMapper::FindEventMechanicType(event.EventMachineMechanicType) != event.EventMechanicType ||
            !mechanics.insert(event.EventMechanicType).second || event.EndTime() < event.MainDuration.End)
            a.FailExpecting("a list of running events");
        AddActiveEvent(std::make_shared<EventMachineEvent>(event));
    }
}
