#pragma once

#include "base/json/Archive.h"
#include "kit/goods/ContainerItemType.h"

#include <functional>

class BiAnalyticsHelper;

// What one of a kind of goods is worth in coins.
using Valuation = std::function<float(ContainerItemType)>;

namespace ContainerItemTypeMath
{
// At today's prices; 0 for what is neither a coin nor an item.
float CalculateContainerItemTypeValuation(ContainerItemType kind, const BiAnalyticsHelper& prices);
}

// What a reward is worth on average, and what it shall be worth for this player.
struct RewardedExpectedValueData
{
    float Deviation = 0;
    float DefaultRewardExpectedValue = 0;
    float TargetRewardExpectedValue = 0;

    void Fields(Archive& a)
    {
        a("Deviation", Deviation);
        a("DefaultRewardExpectedValue", DefaultRewardExpectedValue);
        a("TargetRewardExpectedValue", TargetRewardExpectedValue);
    }
};

namespace ExpectedValueMath
{
// A deviation of 0.5 multiplies by 1.5, one of -0.5 divides by it.
RewardedExpectedValueData CalculateExpectedValueData(float defaultExpectedValue, float deviation);
}
