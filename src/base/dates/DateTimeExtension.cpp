#include "base/dates/DateTimeExtension.h"

#include <cmath>

int DateTimeExtension::GetDayOfWeekId(DayOfWeek day)
{
    return (int(day) + 6) % 7;
}

DateTime DateTimeExtension::CropToWeek(DateTime date)
{
    return date.AddDays(-GetDayOfWeekId(date.DayOfWeek())).Date();
}

DateTime DateTimeExtension::CropToMonth(DateTime date)
{
    return date.AddDays(-date.Day()).Date();
}

DateTime DateTimeExtension::GetLastDayOfMonth(DateTime date)
{
    const int lastDay = DaysInMonth(date.Year(), date.Month());
    return DateTime(date.Year(), date.Month(), lastDay, date.Hour(), date.Minute(), date.Second());
}

DateTime DateTimeExtension::AddWeeks(DateTime date, int weeksCount)
{
    return date.AddDays(7.0 * weeksCount);
}

bool DateTimeExtension::IsSameMonth(DateTime a, DateTime b)
{
    return a.Year() == b.Year() && a.Month() == b.Month();
}

bool DateTimeExtension::IsSameDay(DateTime a, DateTime b)
{
    return a.Date() == b.Date();
}

DateTime DateTimeExtension::StartOfWeek(DateTime date, DayOfWeek startOfWeek)
{
    return date.AddDays(-((int(date.DayOfWeek()) - int(startOfWeek) + 7) % 7)).Date();
}

int DateTimeExtension::CountDaysTo(DateTime start, DateTime end, DayOfWeek day)
{
    const TimeSpan span = end - start;
    if (end.DayOfWeek() == day && span.TotalHours() < 24)
        return 0;
    return std::max(0, (end.Date() - StartOfWeek(start.Date(), day)).Days() / 7);
}
