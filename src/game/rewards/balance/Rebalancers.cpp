#include "game/rewards/balance/Rebalancers.h"

#include "game/analytics/AppAnalytics.h"
#include "game/rewards/balance/ChestValues.h"
#include "game/rewards/balance/ResourceBalanceAnalyticData.h"
#include "game/rewards/balance/RouletteValues.h"
#include "game/rewards/chests/RewardChestConfigProxy.h"
#include "game/rewards/roulette/RouletteRemoteConfig.h"

namespace
{
struct RebalancedWheel
{
    ResourceBalanceData Measurement;
    RewardedExpectedValueData Values;
    RouletteConfig Wheel;
    // What a spin is worth with the old and the new weights.
    RouletteRewardExpectedValueData Before;
    RouletteRewardExpectedValueData After;
};

// Empty if the wheel keeps its own weights.
std::optional<RebalancedWheel> RebalanceWheel(
    const ResourceBalanceContext& context, ResourceBalanceMechanicType mechanic, const RouletteConfig& wheel)
{
    using ResourceBalanceRouletteCalculator::CalculateRewardData;
    const auto measurement = context.MeasurementFor(mechanic);
    const auto before = measurement ? CalculateRewardData(wheel, context.Worth) : std::nullopt;
    if (!before)
        return {};
    const RewardedExpectedValueData values =
        ExpectedValueMath::CalculateExpectedValueData(before->RouletteExpectedValue, measurement->BalanceDeviation);
    const RouletteConfig rebalanced =
        ResourceBalanceRouletteRewardGenerator::GenerateReward(wheel, values.TargetRewardExpectedValue, context.Worth);
    const auto after = CalculateRewardData(rebalanced, context.Worth);
    return after ? std::optional(RebalancedWheel{*measurement, values, rebalanced, *before, *after}) : std::nullopt;
}
}

ResourceBalanceContext::ResourceBalanceContext(
    const ResourceBalanceActivator& activator, const ResourceBalanceDataProvider& data,
    const ResourceBalanceDataCalculator& calculator, const BiAnalyticsHelper& prices, AppAnalytics& analytics)
    : Worth([&prices](ContainerItemType kind)
            { return ContainerItemTypeMath::CalculateContainerItemTypeValuation(kind, prices); }),
      _activator(activator),
      _data(data),
      _calculator(calculator),
      _analytics(analytics)
{
}

std::optional<ResourceBalanceData> ResourceBalanceContext::MeasurementFor(ResourceBalanceMechanicType mechanic) const
{
    return _activator.IsMechanicActive(mechanic) ? _data.TryGetData() : std::nullopt;
}

void ResourceBalanceContext::Report(
    ResourceBalanceMechanicType mechanic, const ResourceBalanceData& measurement, const Outcome& outcome)
{
    const float balance = _calculator.CalculatePlayerBalance();
    _analytics.TrackResourceBalanceRewardApplied(
        {.SkillSegmentType = measurement.SkillSegmentType,
         .MechanicType = mechanic,
         .BalanceBefore = balance,
         .BalanceAfterMin = balance + outcome.Least,
         .BalanceAfterMax = balance + outcome.Most,
         .DefaultExpectedValue = outcome.DefaultExpectedValue,
         .DeltaExpectedValue = outcome.NewExpectedValue - outcome.DefaultExpectedValue,
         .BalanceDeviation = measurement.BalanceDeviation});
}

std::shared_ptr<RewardChestConfigProxy> ResourceBalanceRewardedChestRebalancer::RebalanceReward(
    ResourceBalanceMechanicType mechanic, const RewardChestConfig& defaultReward)
{
    using ResourceBalanceRewardedChestCalculator::CalculateRewardData;
    const Valuation& worth = _context.Worth;
    const auto measurement = _context.MeasurementFor(mechanic);
    const auto before = measurement ? CalculateRewardData(defaultReward, worth) : std::nullopt;
    if (!before)
        return nullptr;

    const RewardedExpectedValueData values = ExpectedValueMath::CalculateExpectedValueData(
        before->RewardedChestExpectedValue, measurement->BalanceDeviation);
    const RewardChestConfig chest =
        ResourceBalanceRewardedChestGenerator::GenerateReward(defaultReward, values.TargetRewardExpectedValue, worth);
    const auto proxy = std::make_shared<RewardChestConfigProxy>(chest, _helper);
    const auto finalReward =
        ResourceBalanceRewardedChestFinalCalculator::CalculateRewardData(proxy->GetReward(), worth);

    const auto logResult = [&](Json& entry)
    {
        entry.Set("RewardedExpectedValueData", _logger.ToJson(values));
        entry.Set("RewardedChestFinalRewardValuationData", _logger.ToJson(finalReward));
    };
    const auto logSlots = [&](Json& entry)
    {
        entry.Set("DefaultRewardedChestRewardExpectedValueData", _logger.ToJson(before));
        entry.Set("RebalancedRewardedChestRewardExpectedValueData", _logger.ToJson(CalculateRewardData(chest, worth)));
    };
    _logger.LogResourceBalanceRewardRebalance(mechanic, logResult, logSlots);
    _context.Report(
        mechanic, *measurement,
        {finalReward.MainRewardValuation, finalReward.TotalRewardValuation, values.DefaultRewardExpectedValue,
         values.TargetRewardExpectedValue});
    return proxy;
}

std::optional<int> ResourceBalanceRouletteRewardRebalancer::RebalanceReward(
    ResourceBalanceMechanicType mechanic, const RouletteConfig& defaultReward)
{
    const auto rebalanced = RebalanceWheel(_context, mechanic, defaultReward);
    if (!rebalanced)
        return {};
    const auto finalReward =
        ResourceBalanceRouletteFinalCalculator::CalculateRewardData(rebalanced->Wheel, _context.Worth, _random);

    const auto logResult = [&](Json& entry)
    {
        entry.Set("RewardedExpectedValueData", _logger.ToJson(rebalanced->Values));
        entry.Set("RouletteFinalRewardValuationData", _logger.ToJson(finalReward));
    };
    const auto logSlots = [&](Json& entry)
    {
        entry.Set("DefaultRouletteRewardExpectedValueData", _logger.ToJson(rebalanced->Before));
        entry.Set("RebalancedRouletteRewardExpectedValueData", _logger.ToJson(rebalanced->After));
    };
    _logger.LogResourceBalanceRewardRebalance(mechanic, logResult, logSlots);
    _context.Report(
        mechanic, rebalanced->Measurement,
        {finalReward.ItemValuation, finalReward.ItemValuation, rebalanced->Before.RouletteExpectedValue,
         rebalanced->After.RouletteExpectedValue});
    return finalReward.SlotIndex;
}

RouletteConfig ResourceBalanceRouletteRewardRebalancer::NextWheel(
    ResourceBalanceMechanicType mechanic, const RouletteConfig& wheel) const
{
    const auto rebalanced = RebalanceWheel(_context, mechanic, wheel);
    return rebalanced ? rebalanced->Wheel : wheel;
}
