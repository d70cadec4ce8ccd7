#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/RewardChestConfig.h"

struct AquariumConfig
{
    // For each chest, the share of the aquarium's items that must be bought after the previous chest. The last chest
    // always comes with the last item.
    std::vector<float> StarsFactor;
    std::vector<RewardChestConfig> ProgressbarRewards;

    void Check() const
    {
        RefuseIf(StarsFactor.empty(), "without a last chest no further aquarium opens");
        RefuseIf(ProgressbarRewards.size() < StarsFactor.size(), "a target has no chest");
        RefuseIf(std::ranges::min(StarsFactor) < 0 || std::ranges::max(StarsFactor) > 1, "a part is not from 0 to 1");
    }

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
