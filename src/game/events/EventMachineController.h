#pragma once

#include "game/events/FakeContestEventController.h"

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

private:
    FakeContestEventController& _contest;
};
