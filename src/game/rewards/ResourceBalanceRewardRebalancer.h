#pragma once

#include "base/objects/Object.h"
#include "game/rewards/balance/IResourceBalanceRewardRebalancer.h"

// So far all rewards stay as their documents describe them.
class ResourceBalanceRewardedChestRebalancer : public Object, public IChestRebalancer
{
public:
    std::shared_ptr<RewardChestConfigProxy> RebalanceReward(
        ResourceBalanceMechanicType, const RewardChestConfig&) override
    {
        return {};
    }
};

class ResourceBalanceRouletteRewardRebalancer : public Object, public IRouletteRebalancer
{
public:
    std::optional<int> RebalanceReward(ResourceBalanceMechanicType, const RouletteConfig&) override { return {}; }
};
