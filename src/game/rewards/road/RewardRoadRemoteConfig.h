#pragma once

#include "base/collections/OrderedMap.h"
#include "base/json/Archive.h"
#include "game/rewards/road/RoadRewardType.h"
#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/GoodsChecks.h"
#include "kit/goods/StoreBundleConfig.h"
#include "kit/time/timers/TimerLimits.h"

#include <string>
#include <vector>

// What one step may bring: one of these goods, in one of its amounts.
struct RewardRoadElementConfig
{
    RoadRewardType Type = RoadRewardType::Free;
    OrderedMap<ContainerItemType, std::vector<int>> Rewards;

    void Check() const { RefuseIf(!GivesSomething(Rewards), "the step gives nothing"); }

    void Fields(Archive& a)
    {
        a("Type", Type);
        a("Rewards", Rewards);
    }
};

struct RewardRoadConfig
{
    static constexpr size_t MaxSteps = 7;

    // How long a road lasts.
    int CooldawnHours = 0;
    // Only their order counts, not their keys.
    OrderedMap<std::string, RewardRoadElementConfig> Steps;
    // What each step that is sold costs.
    StoreBundleConfig PaymentConfig;

    void Check() const
    {
        RefuseIf(!IsValidTimerLength(CooldawnHours), "\"CooldawnHours\" is not from 1 to 87600");
        RefuseIf(Steps.IsEmpty() || Steps.Count() > MaxSteps, "a road has 1 to 7 steps");
    }

    void Fields(Archive& a)
    {
        a("CooldawnHours", CooldawnHours);
        a("Steps", Steps);
        a("PaymentConfig", PaymentConfig);
    }
};

class RewardRoadRemoteConfig : public JsonConfig<RewardRoadConfig>
{
public:
    RewardRoadRemoteConfig() : JsonConfig("reward_road_config") {}
};
