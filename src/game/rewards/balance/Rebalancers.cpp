#include "game/rewards/balance/Rebalancers.h"

#include "game/analytics/AppAnalytics.h"
#include "game/rewards/balance/ChestValues.h"
#include "game/rewards/balance/ResourceBalanceAnalyticData.h"
#include "game/rewards/balance/RouletteValues.h"
#include "game/rewards/chests/RewardChestConfigProxy.h"
#include "game/rewards/roulette/RouletteRemoteConfig.h"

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
    using ResourceBalanceRouletteCalculator::CalculateRewardData;
    const Valuation& worth = _context.Worth;
    const auto measurement = _context.MeasurementFor(mechanic);
    const auto before = measurement ? CalculateRewardData(defaultReward, worth) : std::nullopt;
    if (!before)
        return {};

    const RewardedExpectedValueData values =
        ExpectedValueMath::CalculateExpectedValueData(before->RouletteExpectedValue, measurement->BalanceDeviation);
    const RouletteConfig wheel =
        ResourceBalanceRouletteRewardGenerator::GenerateReward(defaultReward, values.TargetRewardExpectedValue, worth);
    const auto after = CalculateRewardData(wheel, worth);
    if (!after)
        return {};
    const auto finalReward = ResourceBalanceRouletteFinalCalculator::CalculateRewardData(wheel, worth, _random);

    const auto logResult = [&](Json& entry)
    {
        entry.Set("RewardedExpectedValueData", _logger.ToJson(values));
        entry.Set("RouletteFinalRewardValuationData", _logger.ToJson(finalReward));
    };
    const auto logSlots = [&](Json& entry)
    {
        entry.Set("DefaultRouletteRewardExpectedValueData", _logger.ToJson(before));
        entry.Set("RebalancedRouletteRewardExpectedValueData", _logger.ToJson(after));
    };
    _logger.LogResourceBalanceRewardRebalance(mechanic, logResult, logSlots);
    _context.Report(
        mechanic, *measurement,
        {finalReward.ItemValuation, finalReward.ItemValuation, values.DefaultRewardExpectedValue,
         after->RouletteExpectedValue});
    return finalReward.SlotIndex;
}
