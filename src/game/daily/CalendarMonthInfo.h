#pragma once

#include "base/dates/DateTime.h"
#include "base/json/Archive.h"

#include <optional>
#include <string>
#include <vector>

namespace DailyLevelConstants
{
constexpr int MaxLevelStarsCount = 3;
constexpr int StarTargetsCount = 4;
// The calendar begins with this month.
inline DateTime MinDateTime()
{
    return {2024, 1, 31};
}
}

// What the player reached in the level of one day.
struct DailyLevelStatus
{
    // 0 to 3.
    int Stars = 0;
    // The player has paid for this day with coins or a video, and can play it until it is completed.
    bool IsAvailable = false;

    void Fields(Archive& a)
    {
        a("Stars", Stars);
        a("IsAvailable", IsAvailable);
    }
    bool operator==(const DailyLevelStatus&) const = default;
};

// The chest at a star target of the month.
struct DailyLevelRewardInfo
{
    bool IsUnlocked = false;
    // The find that was in the chest, if any.
    std::optional<std::string> CollectionItemId;

    void Fields(Archive& a)
    {
        a("IsUnlocked", IsUnlocked);
        a("CollectionItemId", CollectionItemId);
    }
    bool operator==(const DailyLevelRewardInfo&) const = default;
};

// The daily levels of one month in one language.
struct CalendarMonthInfo
{
    // By day of the month. A day that was neither played nor paid for has no entry.
    OrderedMap<int, DailyLevelStatus> DailyLevelsStatus;
    std::vector<DailyLevelRewardInfo> DailyLevelRewardInfos =
        std::vector<DailyLevelRewardInfo>(DailyLevelConstants::StarTargetsCount);

    bool IsLevelAvailable(int day) const;
    bool IsLevelCompleted(int day) const;
    bool IsLevelPlayed(int day) const;
    bool IsLevelNotPlayed(int day) const;
    int GetStars(int day) const;
    int GetStarsCount() const;
    // Every day of that month has all its stars.
    bool IsAllLevelsComplete(DateTime month) const;
    // The same, but in the current month only the days up to today count.
    bool IsAllVisibleLevelsComplete(DateTime month, DateTime now) const;

    void Fields(Archive& a)
    {
        a("DailyLevelsStatus", DailyLevelsStatus);
        a("DailyLevelRewardInfos", DailyLevelRewardInfos);
    }
};
