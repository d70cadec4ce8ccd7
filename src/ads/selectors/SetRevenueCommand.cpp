#include "ads/selectors/SetRevenueCommand.h"

#include "ads/providers/ExtraDataService.h"

SetRevenueCommand::SetRevenueCommand(
    ExtraDataService& extraData, const std::optional<SelectorRevenueConfiguration>& configuration)
    : _extraData(extraData),
      _isCleanupRevenue(configuration && configuration->IsCleanupRevenue)
{
}

Task<> SetRevenueCommand::Execute(Decimal revenue, CancelToken token)
{
    constexpr int MaxDecimalPlaces = 8;
    if (_isCleanupRevenue && revenue <= 0)
        return Clear(token);
    return _extraData.SetExtraData(FloorKey, (revenue * SdkMultiplier).Round(MaxDecimalPlaces).ToString(), token);
}

Task<> SetRevenueCommand::Clear(CancelToken token)
{
    return _extraData.SetExtraData(FloorKey, "null", token);
}
