#include "game/daily/calendar/CalendarModel.h"

#include "base/dates/DateTime.h"
#include "base/dates/DateTimeExtension.h"
#include "game/daily/CalendarMonthInfo.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "kit/time/MyDtTime.h"

void CalendarModel::SelectMonth(DateTime date, bool instant)
{
    const DateTime lastDay =
        DateTimeExtension::GetLastDayOfMonth(std::max(date, DailyLevelConstants::MinDateTime())).Date();
    _data.SelectedMonth = std::min(lastDay, _time.Now().Date());
    _data.MonthInfo = _settings.GetMonthInfo(_data.SelectedMonth.Year(), _data.SelectedMonth.Month());
    _data.SelectedDay = _data.SelectedMonth.Day();
    OnMonthSelected(&_data, instant);
    OnChanged(&_data);
}

void CalendarModel::SelectDay(int day)
{
    if (day < 1 || day > _data.SelectedMonth.Day())
        return;
    _data.SelectedDay = day;
    OnDaySelected(&_data);
    OnChanged(&_data);
}
