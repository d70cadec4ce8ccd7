#pragma once

#include "game/events/machine/EventMachineEvent.h"

// Whether an event may start, and if not, why.
struct EventMachineOperationResult
{
    bool IsSuccess = true;
    std::string Message;
    // The week to save as that of the event's last start.
    int WeekNumber = 0;

    static EventMachineOperationResult Success(int weekNumber = 0) { return {true, "", weekNumber}; }
    static EventMachineOperationResult Error(std::string message) { return {false, std::move(message)}; }

    bool IsNotSuccess() const { return !IsSuccess; }
    const std::string& ToLogMessage() const { return Message; }
};

// Everything that decides whether an event may start.
struct EventMachineConfigStartData
{
    DateTime Now;
    DateTime InstallDate;
    // If set, no weekly event starts in the week in which the game was installed.
    bool IsUseWeekDelay = false;
    int WeeksCycle = 1;
    int LastStartWeekNumber = -1;
};

// One entry of the schedule.
class EventMachineEventConfig
{
public:
    static constexpr int AnyHour = -1;

    EventMachineEventType EventType = EventMachineEventType::Single;
    EventMachineEventMechanicType MechanicType = EventMachineEventMechanicType::All;
    // A parallel event does not keep others from starting.
    bool IsParallelEvents = false;
    int EventTimeInHours = 0;
    int EventPostTimeInHours = 0;
    int EventStartHourOfDay = 0;
    // If dated events overlap, the one with the highest priority starts.
    int Priority = 0;

    virtual ~EventMachineEventConfig() = default;

    virtual EventMachineOperationResult CanStartAt(const EventMachineConfigStartData& startData) const = 0;
    virtual EventMachineEvent ToEvent(EventMachineMechanicType type, DateTime now) const = 0;
    // When it would be over if it started now.
    virtual DateTime Tail(DateTime now) const = 0;
    // Without days or dates it never starts.
    virtual bool HasDates() const = 0;
    // Throws if the entry has values with which the schedule cannot work.
    virtual void Validate() const;
    virtual void Fields(Archive& a);

    // The start hour on the given day, or the given time itself if the event can start at any hour.
    DateTime GetStartTime(DateTime now) const;
    DateTime StartHourDecorated(DateTime dateTime) const;
    DateTime EventEndTime(DateTime now) const { return now.AddHours(EventTimeInHours); }
    bool IsLastsInHours() const { return EventTimeInHours != 0; }

protected:
    EventMachineEvent NewEvent(EventMachineMechanicType type, DateTime startDate) const;
    EventMachineEvent NewEvent(EventMachineMechanicType type, DatePeriod period) const;
};

// An event that returns on certain weekdays, weeks and months. Its time runs from the moment it is started.
class EventMachineCyclicalEventConfig : public EventMachineEventConfig
{
public:
    // Weekdays, with Monday as 1. The start hour applies only to the first of them.
    std::vector<int> StartDays;
    std::vector<int> ShowWeeks;
    std::vector<int> ShowMonths;

    EventMachineOperationResult CanStartAt(const EventMachineConfigStartData& startData) const override;
    EventMachineEvent ToEvent(EventMachineMechanicType type, DateTime now) const override
    {
        return NewEvent(type, now);
    }
    DateTime Tail(DateTime now) const override { return EventEndTime(now).AddHours(EventPostTimeInHours); }
    bool HasDates() const override { return !StartDays.empty() && !ShowWeeks.empty() && !ShowMonths.empty(); }
    void Fields(Archive& a) override;

private:
    EventMachineOperationResult GetResult(int week, int weekNumber, DateTime now) const;
};

// A period of a dated event, and the event's priority.
struct EventMachineEventStartInfo
{
    static constexpr int InvalidPriority = std::numeric_limits<int>::min();

    DatePeriod Duration;
    int Priority = InvalidPriority;

    static EventMachineEventStartInfo Invalid() { return {}; }
    bool IsInvalid() const { return Priority == InvalidPriority; }
    // Whether the other event would overlap this period if it started now.
    bool IncludesEvent(const EventMachineEventConfig& eventConfig, DateTime now) const
    {
        return !IsInvalid() && Duration.Overlaps({now, eventConfig.Tail(now)});
    }
};

// An event on the same dates of every year.
class EventMachineSingleEventConfig : public EventMachineEventConfig
{
public:
    // Only month and day count.
    std::vector<DateTime> StartDates;
    // For how many days after a start date the event may still start.
    int StartDays = 0;
    // One for each start date; unused when it lasts in hours.
    std::vector<DateTime> EndDates;

    EventMachineOperationResult CanStartAt(const EventMachineConfigStartData& startData) const override;
    EventMachineEvent ToEvent(EventMachineMechanicType type, DateTime now) const override;
    DateTime Tail(DateTime now) const override;
    bool HasDates() const override { return !StartDates.empty(); }
    void Validate() const override;
    void Fields(Archive& a) override;

    EventMachineEventStartInfo GetCurrentEventPeriod(DateTime now) const;
    EventMachineEventStartInfo GetCurrentOrNextEventStartPeriod(DateTime now) const;
    // The periods in which the event may start.
    std::vector<DatePeriod> EnumerateStartPeriods(int year) const;
    // The periods in which the event runs.
    std::vector<DatePeriod> EnumeratePeriods(DateTime now) const;
    DateTime GetNearestNextEventDate(DateTime now) const;

private:
    DateTime GetNearestDate(int year, DateTime now) const;
};
