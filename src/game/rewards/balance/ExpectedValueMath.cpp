#include "game/rewards/balance/ExpectedValueMath.h"

#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/InventoryController.h"

#include <algorithm>

float ContainerItemTypeMath::CalculateContainerItemTypeValuation(
    ContainerItemType kind, const BiAnalyticsHelper& prices)
{
    if (const auto item = InventoryController::TryConvertFromContainerItemType(kind))
        return prices.GetResourceCostInCurrency(*item);
    return kind == ContainerItemType::Coins ? 1 : 0;
}

RewardedExpectedValueData ExpectedValueMath::CalculateExpectedValueData(float defaultExpectedValue, float deviation)
{
    const float target =
        deviation >= 0 ? (1 + deviation) * defaultExpectedValue : defaultExpectedValue / (1 - deviation);
    return {deviation, defaultExpectedValue, std::max(target, 0.f)};
}
