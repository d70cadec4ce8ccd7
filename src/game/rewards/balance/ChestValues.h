#pragma once

#include "base/json/EnumByName.h"
#include "game/rewards/balance/ExpectedValueMath.h"
#include "game/rewards/chests/RewardEntries.h"
#include "kit/goods/RewardChestConfig.h"

struct RewardedChestContainerItemExpectedValueData
{
    ContainerItemType ItemType = ContainerItemType::Coins;
    float ItemSingleValuation = 0;
    float ItemAverageCount = 0;
    float ItemExpectedValue = 0;

    void Fields(Archive& a)
    {
        EnumByName(a, "ItemType", ItemType);
        a("ItemSingleValuation", ItemSingleValuation);
        a("ItemAverageCount", ItemAverageCount);
        a("ItemExpectedValue", ItemExpectedValue);
    }
};

struct RewardedChestSlotExpectedValueData
{
    RewardSlotType SlotType = RewardSlotType::Main;
    float SlotExpectedValue = 0;
    std::vector<RewardedChestContainerItemExpectedValueData> ItemsExpectedValueData;

    void Fields(Archive& a)
    {
        EnumByName(a, "SlotType", SlotType);
        a("SlotExpectedValue", SlotExpectedValue);
        a("ItemsExpectedValueData", ItemsExpectedValueData);
    }
};

// What a chest of a document is worth on average, in coins, with its bonus.
struct RewardedChestRewardExpectedValueData
{
    float RewardedChestExpectedValue = 0;
    std::vector<RewardedChestSlotExpectedValueData> SlotsExpectedValueData;

    void Fields(Archive& a)
    {
        a("RewardedChestExpectedValue", RewardedChestExpectedValue);
        a("SlotsExpectedValueData", SlotsExpectedValueData);
    }
};

struct RewardedChestContainerItemValuationData
{
    ContainerItemType ItemType = ContainerItemType::Coins;
    float ItemSingleValuation = 0;
    int ItemCount = 0;
    float ItemValuation = 0;
    bool IsItemBonus = false;

    void Fields(Archive& a)
    {
        EnumByName(a, "ItemType", ItemType);
        a("ItemSingleValuation", ItemSingleValuation);
        a("ItemCount", ItemCount);
        a("ItemValuation", ItemValuation);
        a("IsItemBonus", IsItemBonus);
    }
};

// What the final content of a chest is worth, in coins.
struct RewardedChestFinalRewardValuationData
{
    float MainRewardValuation = 0;
    float BonusRewardValuation = 0;
    float TotalRewardValuation = 0;
    std::vector<RewardedChestContainerItemValuationData> ItemsValuationData;

    void Fields(Archive& a)
    {
        a("MainRewardValuation", MainRewardValuation);
        a("BonusRewardValuation", BonusRewardValuation);
        a("TotalRewardValuation", TotalRewardValuation);
        a("ItemsValuationData", ItemsValuationData);
    }
};

namespace ResourceBalanceRewardedChestCalculator
{
// Empty for a chest with nothing in any of its slots.
std::optional<RewardedChestRewardExpectedValueData> CalculateRewardData(
    const RewardChestConfig& chest, const Valuation& worth);
}

namespace ResourceBalanceRewardedChestFinalCalculator
{
RewardedChestFinalRewardValuationData CalculateRewardData(const RewardEntries& reward, const Valuation& worth);
}

namespace ResourceBalanceRewardedChestGenerator
{
// Fills the chest's slots with other goods that are worth the target on average. The bonus gets six sevenths of it.
RewardChestConfig GenerateReward(RewardChestConfig chest, float targetExpectedValue, const Valuation& worth);
}
