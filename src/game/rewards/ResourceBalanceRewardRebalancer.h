#pragma once

#include "base/objects/Object.h"
#include "game/rewards/RewardChestConfig.h"

#include <optional>

// Whose rewards follow the balance of the player's resources.
ENUM(
    ResourceBalanceMechanicType, Roulette = 0, BonusWordsRewarded = 1, BonusWordsInApp = 2, LevelCompletionRewarded = 3,
    LevelCompletionInApp = 4)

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
