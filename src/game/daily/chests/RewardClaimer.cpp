#include "game/daily/chests/RewardClaimer.h"

#include "base/random/Picks.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/daily/collections/CollectionsController.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/rewards/chests/RewardHelper.h"
#include "game/rewards/inventory/InventoryController.h"

RewardTargetsCalculator::RewardTargetsCalculator(const RuvuvovodRemoteConfig& config)
    : _factors(config.GetConfigData().ChestStarFactor)
{
}

std::vector<int> RewardTargetsCalculator::TargetValues(const std::vector<float>& factors, DateTime month)
{
    const int allStars = DaysInMonth(month.Year(), month.Month()) * DailyLevelConstants::MaxLevelStarsCount;
    std::vector<int> values(MonthChests.size(), allStars);
    int sum = 0;
    for (size_t i = 0; i < values.size() && i + 1 < factors.size(); ++i)
    {
        sum += int(std::floor(float(allStars) * std::clamp(factors[i], 0.f, 1.f)));
        values[i] = std::clamp(sum, 1, allStars);
    }
    return values;
}

RewardGenerator::RewardGenerator(
    const RuvuvovodRemoteConfig& config, const CollectionsController& collections, const RewardHelper& rewards,
    Random& random)
    : _config(config.GetConfigData()),
      _collections(collections),
      _rewards(rewards),
      _random(random)
{
}

const RuvuvovodRewardChest& RewardGenerator::GetRewardChest(const std::string& chestId) const
{
    return (_collections.IsAllCollectionsCollected() ? _config.ChestRewardsWithoutCollections
                                                     : _config.ChestRewardsWithCollections)
        .At(chestId);
}

GoodsMap RewardGenerator::GetRewards(const std::string& chestId) const
{
    GoodsMap goods;
    for (const RewardSlot& slot : GetRewardChest(chestId).Reward)
        for (const auto& [kind, amounts] : slot.SlotConfig)
            if (_rewards.IsRewardItemAvailable(kind))
                goods[kind] += GetRandomItem(amounts, _random);
            else
                goods[RewardHelper::AlternativeItemType] += RewardHelper::AlternativeItemAmount;
    return goods;
}

std::optional<GoodsMap> RewardClaimer::TryClaimRewards(
    const std::string& chestId, int targetId, int targetValue, DateTime month)
{
    const CalendarMonthInfo info = _settings.GetMonthInfo(month.Year(), month.Month());
    if (info.GetStarsCount() < targetValue || info.DailyLevelRewardInfos.at(size_t(targetId)).IsUnlocked)
        return {};
    return ClaimRewards(chestId, targetId, month);
}

GoodsMap RewardClaimer::ClaimRewards(const std::string& chestId, int targetId, DateTime month)
{
    const GoodsMap goods = _generator.GetRewards(chestId);
    _inventory.DeliverShopGoods(
        goods, BiAnalyticsHelper::BuildIncomeParameters(
                   "daily_level", CurrencySourceType::DailyLevel, CurrencyMonetizationType::Free));
    const std::optional<std::string> itemId = _collections.TryCompleteNextMonthItem();
    CalendarMonthInfo info = _settings.GetMonthInfo(month.Year(), month.Month());
    info.DailyLevelRewardInfos.at(size_t(targetId)) = {true, itemId};
    _settings.SetMonthInfo(month.Year(), month.Month(), info);
    _analytics.RuvuvovodChestOpen(itemId.has_value(), month, targetId);
    return goods;
}
