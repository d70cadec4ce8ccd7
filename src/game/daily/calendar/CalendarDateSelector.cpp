#include "game/daily/calendar/CalendarDateSelector.h"

#include "base/dates/DateTime.h"
#include "base/dates/DateTimeExtension.h"
#include "game/daily/CalendarMonthInfo.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "kit/time/MyDtTime.h"

DateTime CalendarDateSelector::SelectMonth() const
{
    const DateTime today = _time.Now().Date();
    const auto started = _settings.GetStartedLevelData();
    return started && !_settings.IsDailyLevelAvailable(today) ? started->DateTime.Date() : today;
}

int CalendarDateSelector::SelectDay(DateTime selectedMonth, const CalendarMonthInfo& monthInfo) const
{
    const DateTime today = _time.Now().Date();
    if (DateTimeExtension::IsSameMonth(selectedMonth, today) && _settings.IsDailyLevelAvailable(today))
        return today.Day();
    const auto started = _settings.GetStartedLevelData();
    if (started && DateTimeExtension::IsSameMonth(selectedMonth, started->DateTime) && started->DateTime <= today)
        return started->DateTime.Day();
    return FindDayToPlay(monthInfo, selectedMonth.Day());
}

int CalendarDateSelector::FindDayToPlay(const CalendarMonthInfo& monthInfo, int lastDay)
{
    for (const auto test :
         {&CalendarMonthInfo::IsLevelAvailable, &CalendarMonthInfo::IsLevelNotPlayed,
          &CalendarMonthInfo::IsLevelPlayed})
        for (int day = 1; day <= lastDay; ++day)
            if ((monthInfo.*test)(day))
                return day;
    return 0;
}
