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
// Nothing for a wheel on which no slot can win.
std::optional<RouletteRewardExpectedValueData> CalculateRewardData(const RouletteConfig& wheel, const Valuation& worth);
}

namespace ResourceBalanceRouletteFinalCalculator
{
// Draws by the weights.
RouletteFinalRewardValuationData CalculateRewardData(
    const RouletteConfig& wheel, const Valuation& worth, Random& random);
}

namespace ResourceBalanceRouletteRewardGenerator
{
// The same wheel with weights, in hundredths of a per cent, by which a spin is worth the target as far as its slots
// allow. Each chance is multiplied by e to the power of the slot's worth times one coefficient.
RouletteConfig GenerateReward(RouletteConfig wheel, float targetExpectedValue, const Valuation& worth);
}
