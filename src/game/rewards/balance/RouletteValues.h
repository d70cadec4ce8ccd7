#pragma once

#include "base/json/EnumByName.h"
#include "game/rewards/balance/ExpectedValueMath.h"

class Random;
struct RouletteConfig;

struct RouletteSlotExpectedValueData
{
    int SlotIndex = 0;
    ContainerItemType ItemType = ContainerItemType::Coins;
    float ItemSingleValuation = 0;
    int ItemCount = 0;
    float RewardValuation = 0;
    // In per cent.
    float Chance = 0;
    float SlotExpectedValue = 0;

    void Fields(Archive& a)
    {
        a("SlotIndex", SlotIndex);
        EnumByName(a, "ItemType", ItemType);
        a("ItemSingleValuation", ItemSingleValuation);
        a("ItemCount", ItemCount);
        a("RewardValuation", RewardValuation);
        a("Chance", Chance);
        a("SlotExpectedValue", SlotExpectedValue);
    }
};

// What a spin is worth on average, in coins. Only slots that have both a reward and a weight count.
struct RouletteRewardExpectedValueData
{
    float RouletteExpectedValue = 0;
    std::vector<RouletteSlotExpectedValueData> SlotsExpectedValueData;

    void Fields(Archive& a)
    {
        a("RouletteExpectedValue", RouletteExpectedValue);
        a("SlotsExpectedValueData", SlotsExpectedValueData);
    }
};

// The slot that has won.
struct RouletteFinalRewardValuationData
{
    int SlotIndex = 0;
    ContainerItemType ItemType = ContainerItemType::Coins;
    float ItemSingleValuation = 0;
    int ItemCount = 0;
    float ItemValuation = 0;

    void Fields(Archive& a)
    {
        a("SlotIndex", SlotIndex);
        EnumByName(a, "ItemType", ItemType);
        a("ItemSingleValuation", ItemSingleValuation);
        a("ItemCount", ItemCount);
        a("ItemValuation", ItemValuation);
    }
};

namespace ResourceBalanceRouletteCalculator
{
// Empty for a wheel on which no slot can win.
std::optional<RouletteRewardExpectedValueData> CalculateRewardData(const RouletteConfig& wheel, const Valuation& worth);
}

namespace ResourceBalanceRouletteFinalCalculator
{
// Picks a slot at random, according to the weights.
RouletteFinalRewardValuationData CalculateRewardData(
    const RouletteConfig& wheel, const Valuation& worth, Random& random);
}

namespace ResourceBalanceRouletteRewardGenerator
{
// Gives the wheel new weights, in hundredths of a per cent, so that a spin is worth the target as far as the slots
// allow. Each chance is multiplied by exp(worth * coefficient), with one coefficient for all slots.
RouletteConfig GenerateReward(RouletteConfig wheel, float targetExpectedValue, const Valuation& worth);
}
