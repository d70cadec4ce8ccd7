#include "game/events/machine/schedule/EventMachineEventConfig.h"

#include "base/dates/DateTimeExtension.h"
#include "game/events/machine/EventMachineMapper.h"
#include "kit/time/timers/TimerLimits.h"

namespace
{
bool IsListed(const std::vector<int>& numbers, int number)
{
    return std::ranges::find(numbers, number) != numbers.end();
}
}

void EventMachineEventConfig::Fields(Archive& a)
{
    EnumByName(a, "type", EventType);
    EnumByName(a, "mechanic_type", MechanicType);
    a("parallel_events", IsParallelEvents);
    a("event_time", EventTimeInHours);
    a("event_post_duration_hours", EventPostTimeInHours);
    a("event_start_hour_of_day", EventStartHourOfDay);
    a("priority", Priority);
}

void EventMachineEventConfig::Validate() const
{
    for (const int hours : {EventTimeInHours, EventPostTimeInHours})
        if (hours < 0 || hours > MaxTimerHours)
            throw RangeError("it cannot last " + std::to_string(hours) + " hours");
    if (EventStartHourOfDay < AnyHour || EventStartHourOfDay > 23)
        throw RangeError("no day has its start hour");
}

DateTime EventMachineEventConfig::GetStartTime(DateTime now) const
{
    return EventStartHourOfDay == AnyHour ? now : now.Date().AddHours(EventStartHourOfDay);
}

DateTime EventMachineEventConfig::StartHourDecorated(DateTime dateTime) const
{
    return EventStartHourOfDay == AnyHour ? dateTime : dateTime.AddHours(EventStartHourOfDay);
}

EventMachineEvent EventMachineEventConfig::NewEvent(EventMachineMechanicType type, DateTime startDate) const
{
    return NewEvent(type, DatePeriod{startDate, EventEndTime(startDate)});
}

EventMachineEvent EventMachineEventConfig::NewEvent(EventMachineMechanicType type, DatePeriod period) const
{
    return {
        .EventMechanicType = EventMachineMapper::MapToEventMechanicType(type),
        .EventMachineMechanicType = type,
        .EventType = EventType,
        .MechanicType = MechanicType,
        .MainDuration = period,
        .PostTimeDuration = TimeSpan::FromHours(EventPostTimeInHours),
        .IsParallel = IsParallelEvents};
}

void EventMachineCyclicalEventConfig::Fields(Archive& a)
{
    EventMachineEventConfig::Fields(a);
    a("event_start_day_cyclical", StartDays);
    a("event_show_week_cyclical", ShowWeeks);
    a("event_show_month", ShowMonths);
}

EventMachineOperationResult EventMachineCyclicalEventConfig::CanStartAt(
    const EventMachineConfigStartData& startData) const
{
    int weeks = DateTimeExtension::CountDaysTo(startData.InstallDate, startData.Now, DayOfWeek::Monday);
    if (startData.IsUseWeekDelay && weeks == 0)
        return EventMachineOperationResult::Error("Week from install date = 0");
    if (!startData.IsUseWeekDelay && weeks++ == startData.LastStartWeekNumber)
        return EventMachineOperationResult::Error("Already started in current period");
    if (startData.WeeksCycle < 1)
        throw DivisionByZero();
    return GetResult((weeks - 1) % startData.WeeksCycle + 1, weeks - 1, startData.Now);
}

EventMachineOperationResult EventMachineCyclicalEventConfig::GetResult(int week, int weekNumber, DateTime now) const
{
    const int day = DateTimeExtension::GetDayOfWeekId(now.DayOfWeek()) + 1;
    if (!IsListed(StartDays, day))
        return EventMachineOperationResult::Error("Day not match");
    if (!IsListed(ShowWeeks, week))
        return EventMachineOperationResult::Error("Week not match");
    if (!IsListed(ShowMonths, now.Month()))
        return EventMachineOperationResult::Error("Month not match");
    if (day == StartDays.front() && now.Hour() < EventStartHourOfDay)
        return EventMachineOperationResult::Error("Start hour of day not match");
    return EventMachineOperationResult::Success(weekNumber);
}
