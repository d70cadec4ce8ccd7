#pragma once

#include "base/dates/DateTime.h"
#include "base/json/EnumByName.h"
#include "game/levels/EventMechanicType.h"

#include <memory>

// Single events run on fixed dates of the year, cyclical ones return by weekday and week.
ENUM(EventMachineEventType, Single = 0, Cyclical = 1)
// All is only a filter.
ENUM(EventMachineEventMechanicType, All = 0, Event = 1, Promotion = 2)
// A Started event has not been announced yet, a Restored one is running. PostTime is for results and rewards.
ENUM(EventMachineEventState, Started = 0, Restored = 1, PostTime = 2, End = 3)

// Start and End both belong to the period.
struct DatePeriod
{
    DateTime Start;
    DateTime End;

    static DatePeriod OfDays(DateTime start, int daysToEnd) { return {start, start.AddDays(daysToEnd)}; }

    TimeSpan Diff() const { return End - Start; }
    bool ContainsDate(DateTime date) const { return Start <= date && date <= End; }
    bool Overlaps(const DatePeriod& other) const
    {
        return (other.Start < Start && other.End > End) || ContainsDate(other.Start) || ContainsDate(other.End);
    }
    bool IsDefault() const { return *this == DatePeriod(); }
    bool operator==(const DatePeriod&) const = default;

    void Fields(Archive& a)
    {
        a("Start", Start);
        a("End", End);
    }
};

// A running event. All dates are in the device's local time. The main period is followed by a post time for rewards.
struct EventMachineEvent
{
    ::EventMechanicType EventMechanicType = ::EventMechanicType::None;
    ::EventMachineMechanicType EventMachineMechanicType = ::EventMachineMechanicType::None;
    EventMachineEventType EventType = EventMachineEventType::Single;
    EventMachineEventState EventState = EventMachineEventState::Started;
    EventMachineEventMechanicType MechanicType = EventMachineEventMechanicType::Event;
    DatePeriod MainDuration;
    TimeSpan PostTimeDuration;
    // How much earlier than planned the event takes place, because the clock is behind or was ahead.
    TimeSpan MovedBack;
    bool IsParallel = true;

    DateTime EndTime() const { return MainDuration.End + PostTimeDuration; }
    DatePeriod PostDuration() const { return {MainDuration.End, EndTime()}; }
    // The start of the main period or of the post time, whichever the event is in.
    DateTime PeriodStart() const { return IsExpired() ? MainDuration.End : MainDuration.Start; }
    bool IsExpired() const { return EventState == EventMachineEventState::PostTime; }
    bool IsExpired(::EventMechanicType type) const { return IsExpired() && EventMechanicType == type; }

    void SetState(EventMachineEventState state) { EventState = state; }
    void Move(TimeSpan by) { MainDuration = {MainDuration.Start + by, MainDuration.End + by}; }
    // Begins the post time. The main period ends at postStart, unless it ended before.
    void SetPostDuration(DateTime postStart)
    {
        if (MainDuration.ContainsDate(postStart))
            MainDuration.End = postStart;
        EventState = EventMachineEventState::PostTime;
    }

    bool operator==(const EventMachineEvent& other) const
    {
        return EventType == other.EventType && MainDuration == other.MainDuration;
    }

    void Fields(Archive& a)
    {
        EnumByName(a, "EventMechanicType", EventMechanicType);
        EnumByName(a, "EventMachineMechanicType", EventMachineMechanicType);
        EnumByName(a, "EventType", EventType);
        EnumByName(a, "EventState", EventState);
        EnumByName(a, "MechanicType", MechanicType);
        a("MainDuration", MainDuration);
        a("PostTimeDuration", PostTimeDuration);
        if (a.IsReading() || MovedBack != TimeSpan())
            a("MovedBack", MovedBack);
        a("IsParallel", IsParallel);
    }
};

// Model, controller and listeners share the one record of a running event.
using EventRecord = std::shared_ptr<EventMachineEvent>;
