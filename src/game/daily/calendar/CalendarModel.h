#pragma once

#include "base/dates/DateTime.h"
#include "base/events/Event.h"
#include "base/objects/Object.h"
#include "game/daily/CalendarMonthInfo.h"

class DailyLevelPlayerSettings;
class MyDtTime;

// What the calendar shows.
struct CalendarData
{
    // The last day of the month that can be played: today in the current month, otherwise the month's last day.
    DateTime SelectedMonth;
    // A copy for display only. To change the month, read it from the settings again.
    CalendarMonthInfo MonthInfo;
    int SelectedDay = 1;

    DateTime GetSelectedDate() const { return {SelectedMonth.Year(), SelectedMonth.Month(), SelectedDay}; }
};

// The month and day that are chosen in the calendar.
class CalendarModel : public Object
{
public:
    CalendarModel(DailyLevelPlayerSettings& settings, const MyDtTime& time) : _settings(settings), _time(time) {}

    // The bool is true when the days have to appear at once, without an animation.
    Event<const CalendarData*, bool> OnMonthSelected;
    Event<const CalendarData*> OnDaySelected;
    // Raised after either of the two.
    Event<const CalendarData*> OnChanged;

    const CalendarData& Data() const { return _data; }
    // A date outside the calendar selects its first or the current month.
    void SelectMonth(DateTime date, bool instant);
    // Ignores 0, which means "no day", and days that cannot be played yet.
    void SelectDay(int day);

private:
    DailyLevelPlayerSettings& _settings;
    const MyDtTime& _time;
    CalendarData _data;
};
