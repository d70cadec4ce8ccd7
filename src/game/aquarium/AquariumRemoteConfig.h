#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/RewardChestConfig.h"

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
