#include "game/daily/CalendarMonthInfo.h"

#include "base/dates/DateTimeExtension.h"

bool CalendarMonthInfo::IsLevelAvailable(int day) const
{
    const DailyLevelStatus* status = DailyLevelsStatus.Find(day);
    return status && status->IsAvailable;
}

bool CalendarMonthInfo::IsLevelCompleted(int day) const
{
    const DailyLevelStatus* status = DailyLevelsStatus.Find(day);
    return status && status->Stars == DailyLevelConstants::MaxLevelStarsCount;
}

bool CalendarMonthInfo::IsLevelPlayed(int day) const
{
    const DailyLevelStatus* status = DailyLevelsStatus.Find(day);
    return status && status->Stars < DailyLevelConstants::MaxLevelStarsCount;
}

bool CalendarMonthInfo::IsLevelNotPlayed(int day) const
{
    return !DailyLevelsStatus.Contains(day);
}

int CalendarMonthInfo::GetStarsCount() const
{
    int stars = 0;
    for (const auto& [day, status] : DailyLevelsStatus)
        stars += status.Stars;
    return stars;
}

int CalendarMonthInfo::GetStars(int day) const
{
    const DailyLevelStatus* status = DailyLevelsStatus.Find(day);
    return status ? status->Stars : 0;
}

bool CalendarMonthInfo::IsAllLevelsComplete(DateTime month) const
{
    return GetStarsCount() == DailyLevelConstants::MaxLevelStarsCount * DaysInMonth(month.Year(), month.Month());
}

bool CalendarMonthInfo::IsAllVisibleLevelsComplete(DateTime month, DateTime now) const
{
    if (!DateTimeExtension::IsSameMonth(month, now))
        return IsAllLevelsComplete(month);
    return GetStarsCount() == DailyLevelConstants::MaxLevelStarsCount * now.Day();
}
