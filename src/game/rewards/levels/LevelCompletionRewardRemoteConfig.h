#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/RewardChestConfig.h"

// After how many levels a chest comes, and what is in it.
struct LevelCompletionRewardConfig
{
    // Limited because the final screen shows a step for each level.
    static constexpr int MaxLevelsToChest = 100;

    int LevelPackAmount = 0;
    // Documents may hold these two; nothing reads them.
    int ExtraRewardInfinityCycle = 0;
    std::vector<int> ExtraRewardCycles;
    OrderedMap<GetBonusType, RewardChestConfig> RewardConfig;

    void Check() const
    {
        RefuseIf(
            LevelPackAmount < 1 || LevelPackAmount > MaxLevelsToChest, "the chest does not come after 1 to 100 levels");
        RefuseIf(RewardConfig.Count() < 2, "one of the two chests is missing");
    }

    void Fields(Archive& a)
    {
        a("LevelPackAmount", LevelPackAmount);
        a("ExtraRewardInfinityCycle", ExtraRewardInfinityCycle);
        a("ExtraRewardCycles", ExtraRewardCycles);
        a("RewardConfig", RewardConfig);
    }
};

class LevelCompletionRewardRemoteConfig : public JsonConfig<LevelCompletionRewardConfig>
{
public:
    LevelCompletionRewardRemoteConfig() : JsonConfig("level_completion_reward_config") {}
};
