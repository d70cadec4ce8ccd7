#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "game/events/machine/schedule/EventMachineEventConfig.h"

namespace
{
// Not a leap year: a date must exist in every year.
constexpr int CommonYear = 2001;

DateTime YearDate(int year, DateTime date)
{
    return DateTime(year, date.Month(), date.Day());
}

int GetEndDateYear(DateTime startDate, DateTime endDate)
{
    return startDate.Year() + (endDate.Month() < startDate.Month() ? 1 : 0);
}

// The first period that contains the date, or an empty one.
DatePeriod PeriodContaining(const std::vector<DatePeriod>& periods, DateTime date)
{
    const auto found = std::ranges::find_if(periods, [&](const DatePeriod& one) { return one.ContainsDate(date); });
    return found == periods.end() ? DatePeriod() : *found;
}

// Reads dates such as "24.12" and "24.12.2026". Schedules are never written.
void ReadYearlyDates(Archive& a, std::string_view name, std::vector<DateTime>& dates)
{
    std::vector<std::string> texts;
    a(name, texts);
    for (const std::string& text : texts)
    {
        const auto parts = Split(text, ".");
        if (parts.size() < 2)
            throw FormatError("\"" + text + "\" is no date");
        dates.emplace_back(parts.size() == 3 ? ParseInt(parts[2]) : 1, ParseInt(parts[1]), ParseInt(parts[0]));
    }
}
}

void EventMachineSingleEventConfig::Fields(Archive& a)
{
    EventMachineEventConfig::Fields(a);
    ReadYearlyDates(a, "event_start_first_show_single", StartDates);
    a("event_start_days_single", StartDays);
    ReadYearlyDates(a, "event_finish_date", EndDates);
}

void EventMachineSingleEventConfig::Validate() const
{
    EventMachineEventConfig::Validate();
    if (!IsLastsInHours() && EndDates.size() < StartDates.size())
        throw FormatError("it has too few end dates");
    if (StartDays > 366)
        throw RangeError("it may start for more than a year");
    for (const auto& periods : {EnumerateStartPeriods(CommonYear), EnumeratePeriods(DateTime(CommonYear, 1, 1))})
        for (const DatePeriod& period : periods)
            if (period.End < period.Start)
                throw RangeError("it ends before it starts");
}

EventMachineOperationResult EventMachineSingleEventConfig::CanStartAt(
    const EventMachineConfigStartData& startData) const
{
    if (PeriodContaining(EnumerateStartPeriods(startData.Now.Year()), startData.Now).IsDefault())
        return EventMachineOperationResult::Error("It is not a period of event yet");
    return EventMachineOperationResult::Success();
}

EventMachineEvent EventMachineSingleEventConfig::ToEvent(EventMachineMechanicType type, DateTime now) const
{
    return IsLastsInHours() ? NewEvent(type, GetStartTime(now)) : NewEvent(type, GetCurrentEventPeriod(now).Duration);
}

DateTime EventMachineSingleEventConfig::Tail(DateTime now) const
{
    return IsLastsInHours() ? EventEndTime(GetStartTime(now)).AddHours(EventPostTimeInHours)
                            : GetCurrentEventPeriod(now).Duration.End;
}

EventMachineEventStartInfo EventMachineSingleEventConfig::GetCurrentEventPeriod(DateTime now) const
{
    return {PeriodContaining(EnumeratePeriods(now), now), Priority};
}

EventMachineEventStartInfo EventMachineSingleEventConfig::GetCurrentOrNextEventStartPeriod(DateTime now) const
{
    const DatePeriod current = PeriodContaining(EnumerateStartPeriods(now.Year()), now);
    if (!current.IsDefault())
        return {current, Priority};
    const DateTime next = GetNearestNextEventDate(now);
    return {PeriodContaining(EnumerateStartPeriods(next.Year()), next), Priority};
}

std::vector<DatePeriod> EventMachineSingleEventConfig::EnumerateStartPeriods(int year) const
{
    std::vector<DatePeriod> periods;
    for (const DateTime date : StartDates)
        periods.push_back({GetStartTime(YearDate(year, date)), YearDate(year, date).AddDays(StartDays)});
    return periods;
}

std::vector<DatePeriod> EventMachineSingleEventConfig::EnumeratePeriods(DateTime now) const
{
    if (IsLastsInHours())
        return {{now, EventEndTime(now).AddHours(EventPostTimeInHours)}};
    std::vector<DatePeriod> periods;
    for (size_t i = 0; i < StartDates.size(); ++i)
    {
        const DateTime start = YearDate(now.Year(), StartDates[i]);
        periods.push_back({StartHourDecorated(start), YearDate(GetEndDateYear(start, EndDates.at(i)), EndDates.at(i))});
    }
    return periods;
}

DateTime EventMachineSingleEventConfig::GetNearestNextEventDate(DateTime now) const
{
    return StartHourDecorated(std::min(GetNearestDate(now.Year(), now), GetNearestDate(now.Year() + 1, now)));
}

DateTime EventMachineSingleEventConfig::GetNearestDate(int year, DateTime now) const
{
    DateTime nearest = DateTime::Max();
    for (const DateTime date : StartDates)
        if (YearDate(year, date) > now)
            nearest = std::min(nearest, YearDate(year, date));
    return nearest;
}
