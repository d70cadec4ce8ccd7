#pragma once

#include "base/dates/DateTime.h"
#include "base/objects/Object.h"

class DailyLevelPlayerSettings;
class MyDtTime;
struct CalendarMonthInfo;

// Chooses what the player most likely wants to play next.
class CalendarDateSelector : public Object
{
public:
    CalendarDateSelector(DailyLevelPlayerSettings& settings, const MyDtTime& time) : _settings(settings), _time(time) {}

    DateTime SelectMonth() const;
    // selectedMonth is the last day of the month that can be played. Returns 0 when there is no day left to play.
    int SelectDay(DateTime selectedMonth, const CalendarMonthInfo& monthInfo) const;
    // Prefers a day that is paid for, then one that was never played, then one that lacks a star.
    static int FindDayToPlay(const CalendarMonthInfo& monthInfo, int lastDay);

private:
    DailyLevelPlayerSettings& _settings;
    const MyDtTime& _time;
};
