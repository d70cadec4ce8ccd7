#pragma once

#include "game/rewards/balance/ResourceBalanceMechanicType.h"

#include <memory>
#include <optional>

class RewardChestConfigProxy;
struct RewardChestConfig;
struct RouletteConfig;

// Gives more to a player who is short of coins and helpers, and less to one who has plenty.
template <class TDefaultReward, class TResult>
class IResourceBalanceRewardRebalancer
{
public:
    virtual ~IResourceBalanceRewardRebalancer() = default;

    // An empty result means that the feature draws by itself.
    virtual TResult RebalanceReward(ResourceBalanceMechanicType mechanic, const TDefaultReward& defaultReward) = 0;
};

// Answers the chest to give.
using IChestRebalancer = IResourceBalanceRewardRebalancer<RewardChestConfig, std::shared_ptr<RewardChestConfigProxy>>;
// Answers the slot that wins.
using IRouletteRebalancer = IResourceBalanceRewardRebalancer<RouletteConfig, std::optional<int>>;
