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

    // An empty result means that the feature has to choose the reward itself.
    virtual TResult RebalanceReward(ResourceBalanceMechanicType mechanic, const TDefaultReward& defaultReward) = 0;
};

// Returns the chest to give.
using IChestRebalancer = IResourceBalanceRewardRebalancer<RewardChestConfig, std::shared_ptr<RewardChestConfigProxy>>;

// Returns the index of the winning slot.
class IRouletteRebalancer : public IResourceBalanceRewardRebalancer<RouletteConfig, std::optional<int>>
{
public:
    // The wheel with the weights from which the next spin is drawn.
    virtual RouletteConfig NextWheel(ResourceBalanceMechanicType mechanic, const RouletteConfig& wheel) const = 0;
};
