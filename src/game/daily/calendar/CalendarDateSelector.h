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
    // The month is told by its last day that can be played. 0 when no day is left.
    int SelectDay(DateTime selectedMonth, const CalendarMonthInfo& monthInfo) const;
    // A day that is paid for, else one never played, else one that lacks a star.
    static int FindOpenDay(const CalendarMonthInfo& monthInfo, int lastDay);

private:
    DailyLevelPlayerSettings& _settings;
    const MyDtTime& _time;
};
