#pragma once

#include "base/objects/Object.h"
#include "game/events/EventMechanicType.h"

// One timed event of the game.
class BaseScheduleEventController : public Object
{
public:
    virtual bool IsExpired() const { return false; }
};

// The contest against made-up players.
class FakeContestEventController : public BaseScheduleEventController
{
public:
    bool IsEventStarted() const { return _waitsForPlayer; }
    bool IsExpired() const override { return _waitsForPlayer; }
    bool IsFinalized() const { return !_waitsForPlayer; }

    // For tests: a contest is over, and its dialog is due.
    void SetWaitsForPlayer(bool value) { _waitsForPlayer = value; }

private:
    bool _waitsForPlayer = false;
};
