#pragma once

#include "game/events/machine/BaseScheduleEventController.h"

// The contest against made-up players.
class FakeContestEventController : public BaseScheduleEventController
{
public:
    using BaseScheduleEventController::BaseScheduleEventController;

    EventMechanicType Type() const override { return EventMechanicType::FakeContest; }
    bool IsEventStarted() const { return _waitsForPlayer; }

    // For tests: a contest is over, and its dialog is due.
    void SetWaitsForPlayer(bool value) { _waitsForPlayer = value; }

private:
    bool _waitsForPlayer = false;
};

class FakeContestMainScreenButtonView : public Object
{
public:
    void SetCanUpdatePlace(bool) {}
};
