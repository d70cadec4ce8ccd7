#pragma once

#include "base/objects/Object.h"
#include "game/rewards/ResourceBalanceMechanicType.h"
#include "game/rewards/RewardChestConfig.h"

#include <optional>

// Gives players what they are short of.
class IResourceBalanceRewardRebalancer
{
public:
    virtual ~IResourceBalanceRewardRebalancer() = default;
    // The chest to give instead, or nothing.
    virtual std::optional<RewardChestConfig> RebalanceReward(
        ResourceBalanceMechanicType mechanic, const RewardChestConfig& chest) = 0;
};

class ResourceBalanceRewardRebalancer : public Object, public IResourceBalanceRewardRebalancer
{
public:
    std::optional<RewardChestConfig> RebalanceReward(ResourceBalanceMechanicType, const RewardChestConfig&) override
    {
        return {};
    }
};
