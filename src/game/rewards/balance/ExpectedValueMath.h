#pragma once

#include "base/json/Archive.h"
#include "kit/goods/ContainerItemType.h"

#include <functional>

class BiAnalyticsHelper;

// What a single item of one kind is worth, in coins.
using Valuation = std::function<float(ContainerItemType)>;

namespace ContainerItemTypeMath
{
// At today's prices; 0 for what is neither a coin nor an item.
float CalculateContainerItemTypeValuation(ContainerItemType kind, const BiAnalyticsHelper& prices);
}

// What a reward is worth on average, and what it should be worth for this player.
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
// A deviation of 0.5 multiplies the value by 1.5, one of -0.5 divides it by 1.5.
RewardedExpectedValueData CalculateExpectedValueData(float defaultExpectedValue, float deviation);
}
