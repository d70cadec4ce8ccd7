#pragma once

#include "game/events/FakeContestEventController.h"
#include "game/events/machine/EventMachineEvent.h"

// Knows the timed events.
class EventMachineController : public Object
{
public:
    explicit EventMachineController(FakeContestEventController& contest) : _contest(contest) {}

    // The controller of that event, or null.
    BaseScheduleEventController* Controller(EventMechanicType type)
    {
        return type == EventMechanicType::FakeContest ? &_contest : nullptr;
    }

    // Begins and ends the events of that kind as their schedules say, and answers those that run.
    std::vector<EventMachineEvent> UpdateEvents(EventMachineEventMechanicType) { return {}; }

private:
    FakeContestEventController& _contest;
};
