#pragma once

#include "game/events/machine/BaseScheduleEventController.h"

class EventMachineEventUtilities;

// Hands each change of an event to its controller, and knows whose events run.
class EventControllersProcessor : public Object
{
public:
    struct Registration
    {
        BaseScheduleEventController* Controller;
        EventRecord Event;
    };

    explicit EventControllersProcessor(const EventMachineEventUtilities& utilities) : _utilities(utilities) {}

    // Of two for one type the first one counts.
    void AddController(BaseScheduleEventController& controller);

    // Null for an event without a controller. A controller that fails is logged, and its event goes on.
    BaseScheduleEventController* ProcessEvent(const EventRecord& event);
    // Null unless its event runs.
    BaseScheduleEventController* Controller(EventMechanicType type) const;
    // Those that hold up the next event of that kind.
    std::vector<Registration> GetExpiredControllers(EventMachineEventMechanicType mechanicType) const;
    std::vector<BaseScheduleEventController*> GetAffectingLevelControllers() const;

private:
    void Register(BaseScheduleEventController& controller, const EventRecord& event);
    void Unregister(const BaseScheduleEventController& controller);

    const EventMachineEventUtilities& _utilities;
    std::map<EventMechanicType, BaseScheduleEventController*> _eventControllers;
    // Dated events stand before the weekly one.
    std::vector<Registration> _registered;
};
