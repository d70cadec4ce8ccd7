#pragma once

#include "base/dates/DateTime.h"

// The game's calendar: weeks begin on Monday. "Crop" keeps the kind of a date and drops its time.
namespace DateTimeExtension
{
// Monday 0 to Sunday 6.
int GetDayOfWeekId(DayOfWeek day);

// Monday of the date's week.
DateTime CropToWeek(DateTime date);

// The last day of the previous month, not the first day of this one.
DateTime CropToMonth(DateTime date);

// The last day of the month at the same time of day, but without fractions of a second and without a kind.
DateTime GetLastDayOfMonth(DateTime date);

DateTime AddWeeks(DateTime date, int weeksCount);
bool IsSameMonth(DateTime a, DateTime b);
bool IsSameDay(DateTime a, DateTime b);

// The last time that this weekday occurred, which may be the date itself.
DateTime StartOfWeek(DateTime date, DayOfWeek startOfWeek);

// How often the weekday occurs after the start, up to and including the end. 0 when the end is that weekday and less
// than 24 hours away.
int CountDaysTo(DateTime start, DateTime end, DayOfWeek day);
}
