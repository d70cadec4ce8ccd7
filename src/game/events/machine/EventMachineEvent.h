#pragma once

#include "base/dates/DateTime.h"
#include "base/json/EnumByName.h"
#include "game/events/EventMechanicType.h"

// Whether an event comes once or again and again.
ENUM(EventMachineEventType, Single = 0, Cyclical = 1)
ENUM(EventMachineEventMechanicType, All = 0, Event = 1, Promotion = 2)
ENUM(EventMachineEventState, Started = 0, Restored = 1, PostTime = 2, End = 3)

struct DatePeriod
{
    DateTime Start;
    DateTime End;

    void Fields(Archive& a)
    {
        a("Start", Start);
        a("End", End);
    }
};

// A timed event that runs now. The post time behind it is for rewards.
struct EventMachineEvent
{
    EventMechanicType Mechanic = EventMechanicType::None;
    EventMachineMechanicType MachineMechanic = EventMachineMechanicType::None;
    EventMachineEventType Type = EventMachineEventType::Single;
    EventMachineEventState State = EventMachineEventState::Started;
    EventMachineEventMechanicType Kind = EventMachineEventMechanicType::Event;
    DatePeriod MainDuration;
    TimeSpan PostTimeDuration;
    bool IsParallel = true;

    void Fields(Archive& a)
    {
        EnumByName(a, "EventMechanicType", Mechanic);
        EnumByName(a, "EventMachineMechanicType", MachineMechanic);
        EnumByName(a, "EventType", Type);
        EnumByName(a, "EventState", State);
        EnumByName(a, "MechanicType", Kind);
        a("MainDuration", MainDuration);
        a("PostTimeDuration", PostTimeDuration);
        a("IsParallel", IsParallel);
    }
};
