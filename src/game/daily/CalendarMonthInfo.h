#pragma once

#include "base/json/Archive.h"

#include <optional>
#include <string>
#include <vector>

// What the player reached in the level of one day.
struct DailyLevelStatus
{
    // 0 to 3.
    int Stars = 0;
    // A played day that may be played again: the player has paid for it.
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
    // The item of the collection that it held, if any.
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
    static constexpr int MaxLevelStarsCount = 3;

    // By the day of the month; a day that was never played has no entry.
    OrderedMap<int, DailyLevelStatus> DailyLevelsStatus;
    std::vector<DailyLevelRewardInfo> DailyLevelRewardInfos = std::vector<DailyLevelRewardInfo>(4);

    bool IsLevelAvailable(int day) const;
    bool IsLevelCompleted(int day) const;
    bool IsLevelPlayed(int day) const;
    bool IsLevelNotPlayed(int day) const;
    int GetStarsCount() const;

    void Fields(Archive& a)
    {
        a("DailyLevelsStatus", DailyLevelsStatus);
        a("DailyLevelRewardInfos", DailyLevelRewardInfos);
    }
};
