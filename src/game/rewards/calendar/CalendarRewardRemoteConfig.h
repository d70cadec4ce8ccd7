#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/GoodsMap.h"
#include "kit/goods/RewardChestConfig.h"
#include "kit/goods/RewardEventType.h"

// What one day of the login calendar brings.
struct CalendarDayRewardConfig
{
    RewardEventType EventType = RewardEventType::None;
    GoodsMap Rewards;

    void Check() const { RefuseIf(!GivesSomething(Rewards), "the day gives nothing"); }

    void Fields(Archive& a)
    {
        a("EventType", EventType);
        a("Rewards", Rewards);
    }

    CalendarDayRewardConfig Times(int multiplier) const
    {
        CalendarDayRewardConfig day = *this;
        for (auto& [kind, amount] : day.Rewards)
            amount *= multiplier;
        return day;
    }
};

// The first entry is day 1, whatever its key is.
using CalendarDays = OrderedMap<std::string, CalendarDayRewardConfig>;

struct CalendarRewardConfig
{
    static constexpr int RewardLastDayNumber = 7;
    // The bar of the month has room for this many chests.
    static constexpr size_t MaxTargets = 6;

    // Documents may hold it; nothing reads it.
    int RewardedVideoModificator = 0;
    CalendarDays DayRewards;
    // Numbers of collected days, in ascending order. Each one earns the chest with the same index.
    std::vector<int> CalendarLongProgressIntervals;
    std::vector<RewardChestConfig> CalendarLongProgressesRewards;

    void Check() const
    {
        const std::vector<int>& targets = CalendarLongProgressIntervals;
        RefuseIf(DayRewards.Count() != RewardLastDayNumber, "a week has 7 days");
        RefuseIf(targets.empty() || targets.size() > MaxTargets, "a month has 1 to 6 targets");
        RefuseIf(targets.front() < 1 || !std::ranges::is_sorted(targets), "the targets of the month do not rise");
        RefuseIf(CalendarLongProgressesRewards.size() < targets.size(), "a target of the month has no chest");
    }

    void Fields(Archive& a)
    {
        a("RewardedVideoModificator", RewardedVideoModificator);
        a("DayRewards", DayRewards);
        a("CalendarLongProgressIntervals", CalendarLongProgressIntervals);
        a("CalendarLongProgressesRewards", CalendarLongProgressesRewards);
    }
};

class CalendarRewardRemoteConfig : public JsonConfig<CalendarRewardConfig>
{
public:
    CalendarRewardRemoteConfig() : JsonConfig("calendar_reward_config") {}
};
