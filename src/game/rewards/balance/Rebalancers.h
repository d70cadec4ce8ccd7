#pragma once

#include "game/rewards/balance/ExpectedValueMath.h"
#include "game/rewards/balance/IResourceBalanceRewardRebalancer.h"
#include "game/rewards/balance/ResourceBalanceDataUpdater.h"

class Random;
class RewardHelper;

// What both rebalancers know about the player, and how they report what they did.
class ResourceBalanceContext : public Object
{
public:
    ResourceBalanceContext(
        const ResourceBalanceActivator& activator, const ResourceBalanceDataProvider& data,
        const ResourceBalanceDataCalculator& calculator, const BiAnalyticsHelper& prices, AppAnalytics& analytics);

    // Empty while the balance system or this mechanic is off, and before the first measurement.
    std::optional<ResourceBalanceData> MeasurementFor(ResourceBalanceMechanicType mechanic) const;
    const Valuation Worth;

    // What the reward is worth at least and at most, and its average before and after rebalancing; all in coins.
    struct Outcome
    {
        float Least;
        float Most;
        float DefaultExpectedValue;
        float NewExpectedValue;
    };
    void Report(ResourceBalanceMechanicType mechanic, const ResourceBalanceData& measurement, const Outcome& outcome);

private:
    const ResourceBalanceActivator& _activator;
    const ResourceBalanceDataProvider& _data;
    const ResourceBalanceDataCalculator& _calculator;
    AppAnalytics& _analytics;
};

// Fills a chest with other goods and chooses from those.
class ResourceBalanceRewardedChestRebalancer : public Object, public IChestRebalancer
{
public:
    ResourceBalanceRewardedChestRebalancer(
        ResourceBalanceContext& context, ResourceBalanceLogger& logger, RewardHelper& helper)
        : _context(context),
          _logger(logger),
          _helper(helper)
    {
    }

    std::shared_ptr<RewardChestConfigProxy> RebalanceReward(
        ResourceBalanceMechanicType mechanic, const RewardChestConfig& defaultReward) override;

private:
    ResourceBalanceContext& _context;
    ResourceBalanceLogger& _logger;
    RewardHelper& _helper;
};

// Changes the chances of the wheel's slots and picks the winner with those.
class ResourceBalanceRouletteRewardRebalancer : public Object, public IRouletteRebalancer
{
public:
    ResourceBalanceRouletteRewardRebalancer(
        ResourceBalanceContext& context, ResourceBalanceLogger& logger, Random& random)
        : _context(context),
          _logger(logger),
          _random(random)
    {
    }

    std::optional<int> RebalanceReward(
        ResourceBalanceMechanicType mechanic, const RouletteConfig& defaultReward) override;
    RouletteConfig NextWheel(ResourceBalanceMechanicType mechanic, const RouletteConfig& wheel) const override;

private:
    ResourceBalanceContext& _context;
    ResourceBalanceLogger& _logger;
    Random& _random;
};
