#include "game/rewards/balance/ChestValues.h"

#include <algorithm>
#include <numeric>

namespace
{
constexpr int CoinsRound = 5;
constexpr float MinRebalancedSlotExpectedValue = 5;
constexpr size_t MaxSlotItemType = 3;

float WeightOfSlots(RewardSlotType type)
{
    return type == RewardSlotType::Main ? 1 : type == RewardSlotType::Bonus ? 6 : 0;
}

RewardedChestSlotExpectedValueData CalculateRewardSlotExpectedValue(const RewardSlot& slot, const Valuation& worth)
{
    RewardedChestSlotExpectedValueData data{slot.Type};
    for (const auto& [kind, amounts] : slot.SlotConfig)
    {
        RewardedChestContainerItemExpectedValueData item{kind};
        if (!amounts.empty())
        {
            item.ItemSingleValuation = worth(kind);
            item.ItemAverageCount = std::accumulate(amounts.begin(), amounts.end(), 0.f) / float(amounts.size());
            item.ItemExpectedValue = item.ItemSingleValuation * item.ItemAverageCount;
        }
        data.SlotExpectedValue += item.ItemExpectedValue;
        data.ItemsExpectedValueData.push_back(item);
    }
    data.SlotExpectedValue /= float(slot.SlotConfig.Count());
    return data;
}

// The most valuable items that are worth less than the slot's target.
std::vector<ContainerItemType> ChooseItemsToFill(float target, const Valuation& worth)
{
    using enum ContainerItemType;
    std::vector kinds{Hint_1, Hint_2, Hint_3, Hint_4, Spins};
    std::erase_if(kinds, [&](ContainerItemType kind) { return worth(kind) <= 0 || worth(kind) >= target; });
    std::ranges::stable_sort(kinds, std::greater(), worth);
    kinds.resize(std::min(kinds.size(), MaxSlotItemType));
    return kinds;
}

void RebalanceRewardSlot(RewardSlot& slot, float target, const Valuation& worth)
{
    const bool hasNothing = slot.SlotConfig.Contains(ContainerItemType::Nothing);
    slot.SlotConfig.Clear();
    if (hasNothing)
        slot.SlotConfig.Add(ContainerItemType::Nothing, {});

    const std::vector<ContainerItemType> kinds = ChooseItemsToFill(target, worth);
    const float itemTarget = hasNothing ? target * (1 + 1 / float(kinds.size() + 1)) : target;
    float sum = 0;
    for (const ContainerItemType kind : kinds)
    {
        const int amount = int(itemTarget / worth(kind));
        slot.SlotConfig.Add(kind, {amount});
        sum += worth(kind) * float(amount);
    }

    // Coins make up what is missing, because items cannot be split.
    const int coins = int(target * float(slot.SlotConfig.Count() + 1) - sum) / CoinsRound * CoinsRound;
    if (coins > 0)
        slot.SlotConfig.Add(ContainerItemType::Coins, {coins});
}
}

std::optional<RewardedChestRewardExpectedValueData> ResourceBalanceRewardedChestCalculator::CalculateRewardData(
    const RewardChestConfig& chest, const Valuation& worth)
{
    RewardedChestRewardExpectedValueData data;
    for (const RewardSlot& slot : chest.Reward)
        if (!slot.SlotConfig.IsEmpty())
            data.RewardedChestExpectedValue +=
                data.SlotsExpectedValueData.emplace_back(CalculateRewardSlotExpectedValue(slot, worth))
                    .SlotExpectedValue;
    return data.SlotsExpectedValueData.empty() ? std::nullopt : std::optional(data);
}

RewardedChestFinalRewardValuationData ResourceBalanceRewardedChestFinalCalculator::CalculateRewardData(
    const RewardEntries& reward, const Valuation& worth)
{
    RewardedChestFinalRewardValuationData data;
    for (const auto& [kind, amount, isBonus] : reward)
    {
        const float valuation = worth(kind) * float(amount);
        data.ItemsValuationData.push_back({kind, worth(kind), amount, valuation, isBonus});
        (isBonus ? data.BonusRewardValuation : data.MainRewardValuation) += valuation;
    }
    data.TotalRewardValuation = data.MainRewardValuation + data.BonusRewardValuation;
    return data;
}

RewardChestConfig ResourceBalanceRewardedChestGenerator::GenerateReward(
    RewardChestConfig chest, float targetExpectedValue, const Valuation& worth)
{
    OrderedMap<RewardSlotType, int> counts;
    for (const RewardSlot& slot : chest.Reward)
        ++counts[slot.Type];
    float totalWeight = 0;
    for (const auto& [type, count] : counts)
        totalWeight += WeightOfSlots(type);

    for (RewardSlot& slot : chest.Reward)
    {
        const float shares = float(counts.At(slot.Type)) * totalWeight;
        const float target = shares > 0 ? WeightOfSlots(slot.Type) * targetExpectedValue / shares : 0;
        RebalanceRewardSlot(slot, std::max(target, MinRebalancedSlotExpectedValue), worth);
    }
    return chest;
}
