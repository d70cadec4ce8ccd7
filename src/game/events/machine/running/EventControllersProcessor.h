#pragma once

#include "game/events/machine/BaseScheduleEventController.h"

class EventMachineEventUtilities;

// Passes each change of an event to its controller, and knows which controllers have a running event.
class EventControllersProcessor : public Object
{
public:
    struct Registration
    {
        BaseScheduleEventController* Controller;
        EventRecord Event;
    };

    explicit EventControllersProcessor(const EventMachineEventUtilities& utilities) : _utilities(utilities) {}

    // If two controllers have the same type, only the first one is used.
    void AddController(BaseScheduleEventController& controller);

    // Returns null for an event without a controller. If a controller throws, the error is logged and the event goes
    // on.
    BaseScheduleEventController* ProcessEvent(const EventRecord& event);
    // Null unless its event runs.
    BaseScheduleEventController* Controller(EventMechanicType type) const;
    // The expired events that keep the next event of this kind from starting.
    std::vector<Registration> GetExpiredControllers(EventMachineEventMechanicType mechanicType) const;
    std::vector<BaseScheduleEventController*> GetAffectingLevelControllers() const;

private:
    void Register(BaseScheduleEventController& controller, const EventRecord& event);
    void Unregister(const BaseScheduleEventController& controller);

    const EventMachineEventUtilities& _utilities;
    std::map<EventMechanicType, BaseScheduleEventController*> _eventControllers;
    // Sorted so that dated events come before the weekly one.
    std::vector<Registration> _registered;
};
