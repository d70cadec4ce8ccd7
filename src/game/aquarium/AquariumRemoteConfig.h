#pragma once

#include "game/rewards/chests/RewardChestConfig.h"
#include "kit/config/documents/JsonConfig.h"

struct AquariumConfig
{
    std::vector<float> StarsFactor;
    std::vector<RewardChestConfig> ProgressbarRewards;

    void Fields(Archive& a)
    {
        a("StarsFactor", StarsFactor);
        a("ProgressbarRewards", ProgressbarRewards);
    }
};

class AquariumRemoteConfig : public JsonConfig<AquariumConfig>
{
public:
    AquariumRemoteConfig() : JsonConfig("aq_config") {}
};
