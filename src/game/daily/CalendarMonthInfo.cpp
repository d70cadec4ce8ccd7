#include "game/daily/CalendarMonthInfo.h"

bool CalendarMonthInfo::IsLevelAvailable(int day) const
{
    const DailyLevelStatus* status = DailyLevelsStatus.Find(day);
    return status && status->IsAvailable;
}

bool CalendarMonthInfo::IsLevelCompleted(int day) const
{
    const DailyLevelStatus* status = DailyLevelsStatus.Find(day);
    return status && status->Stars == MaxLevelStarsCount;
}

bool CalendarMonthInfo::IsLevelPlayed(int day) const
{
    const DailyLevelStatus* status = DailyLevelsStatus.Find(day);
    return status && status->Stars < MaxLevelStarsCount;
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
