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
    // Today in the current month, else the last day of the month: the last day that can be played.
    DateTime SelectedMonth;
    // A copy to look at. Whoever changes the month reads it anew.
    CalendarMonthInfo MonthInfo;
    int SelectedDay = 1;

    DateTime GetSelectedDate() const { return {SelectedMonth.Year(), SelectedMonth.Month(), SelectedDay}; }
};

// The month and day that are chosen in the calendar.
class CalendarModel : public Object
{
public:
    CalendarModel(DailyLevelPlayerSettings& settings, const MyDtTime& time) : _settings(settings), _time(time) {}

    // True when the days shall stand there at once.
    Event<const CalendarData*, bool> OnMonthSelected;
    Event<const CalendarData*> OnDaySelected;
    // After either.
    Event<const CalendarData*> OnChanged;

    const CalendarData& Data() const { return _data; }
    // No month comes before the first of the calendar or after the current one.
    void SelectMonth(DateTime date, bool instant);
    // 0 stands for none and changes nothing.
    void SelectDay(int day);

private:
    DailyLevelPlayerSettings& _settings;
    const MyDtTime& _time;
    CalendarData _data;
};
