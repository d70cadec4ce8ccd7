#include "game/rewards/balance/ResourceBalanceDataUpdater.h"

#include "base/geometry/Geometry.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/skill/SegmentationPlayerSettings.h"
#include "game/rewards/balance/ResourceBalanceAnalyticData.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/player/PlayerSettings.h"

#include <algorithm>

std::optional<ResourceBalanceData> ResourceBalanceDataProvider::TryGetData() const
{
    return _activator.IsActive() ? _settings.CurrentResourceBalanceData.Get() : std::nullopt;
}

bool ResourceBalanceDataProvider::TrySetData(const ResourceBalanceData& data)
{
    if (!_activator.IsActive())
        return false;
    _settings.CurrentResourceBalanceData = data;
    _logger.LogResourceBalanceSetData(data);
    OnDataChanged(data);
    return true;
}

float ResourceBalanceDataCalculator::CalculatePlayerBalance() const
{
    float balance = 0;
    for (const auto& [type, item] : _inventory.GetItems())
        balance += float(item.Amount) * _prices.GetResourceCostInCurrency(type);
    return balance + float(_player.CoinsCount);
}

ResourceBalanceData ResourceBalanceDataCalculator::CalculatePlayerBalanceData() const
{
    const ResourceBalanceCoefficientData coefficients = _config.GetConfig().CoefficientData;
    ResourceBalanceData data{
        _player.TotalLevelId, _segmentation.GetSegment(_player.LocaleName), CalculatePlayerBalance()};
    const float* mid = coefficients.SegmentsMidBalance.Find(data.SkillSegmentType);
    if (!mid || *mid == 0)
        return data;

    const auto limit = [&](float value)
    { return std::clamp(value, coefficients.CoefficientMin, coefficients.CoefficientMax); };

    float deviation = limit((*mid - data.PlayerBalance) / *mid);
    if (const auto previous = _data.TryGetData())
        deviation = Lerp(previous->BalanceDeviation, deviation, coefficients.CoefficientSmoothing);
    data.SegmentMidBalance = *mid;
    data.BalanceDeviation = limit(deviation);
    return data;
}

bool ResourceBalanceDataUpdater::UpdateData()
{
    const std::optional<ResourceBalanceData> previous = _data.TryGetData();
    const ResourceBalanceData current = _calculator.CalculatePlayerBalanceData();
    if (!_data.TrySetData(current))
        return false;

    _logger.LogResourceBalanceUpdateData(current, previous);
    _analytics.TrackResourceBalanceUpdateData(
        {current.SkillSegmentType, current.PlayerBalance, current.SegmentMidBalance,
         current.PlayerBalance - current.SegmentMidBalance, current.BalanceDeviation});
    OnDataUpdated(current);
    return true;
}
