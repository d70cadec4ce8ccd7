#pragma once

#include "base/dates/DateTime.h"

// The game's calendar: weeks begin on Monday. "Crop" keeps the kind of a date and drops its time.
namespace DateTimeExtension
{
// Monday 0 to Sunday 6.
int GetDayOfWeekId(DayOfWeek day);

// Monday of the date's week.
DateTime CropToWeek(DateTime date);

// The last day of the month before: the days left in a month are counted from there.
DateTime CropToMonth(DateTime date);

// The month's last day at the same time, without fractions of a second and without a kind.
DateTime GetLastDayOfMonth(DateTime date);

DateTime AddWeeks(DateTime date, int weeksCount);
bool IsSameMonth(DateTime a, DateTime b);
bool IsSameDay(DateTime a, DateTime b);

// The latest such weekday that is not after the date.
DateTime StartOfWeek(DateTime date, DayOfWeek startOfWeek);

// How many such weekdays lie between both dates; none when the end is one and less than a day away.
int CountDaysTo(DateTime start, DateTime end, DayOfWeek day);
}
