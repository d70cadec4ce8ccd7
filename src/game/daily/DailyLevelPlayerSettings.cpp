#include "game/daily/DailyLevelPlayerSettings.h"

CalendarMonthInfo DailyLevelPlayerSettings::GetMonthInfo(int year, int month)
{
    return MonthInfo(year, month);
}

void DailyLevelPlayerSettings::SetMonthInfo(int year, int month, const CalendarMonthInfo& monthInfo)
{
    MonthInfo(year, month) = monthInfo;
}

Saved<CalendarMonthInfo> DailyLevelPlayerSettings::MonthInfo(int year, int month)
{
    return {this, PerLocale{"_DailyLevelMonthInfo" + std::to_string(year) + "-" + std::to_string(month)}};
}
