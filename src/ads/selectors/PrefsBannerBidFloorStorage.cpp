#include "ads/selectors/PrefsBannerBidFloorStorage.h"

#include "base/json/PlainRecords.h"
#include "engine/preferences/Preferences.h"

#include <algorithm>

namespace
{
const std::string BannerFloorKey = "sb_banner_last_success_revenue_floor";
const std::string BannerStateKey = "sb_banner_state";
constexpr double StoredFloorFactor = 1000;

// Any other value is damaged data, and could overflow the decimals with which the floor is calculated.
bool IsPlausiblePrice(double value)
{
    return value >= 0 && value < 1e15;
}
}

PrefsBannerBidFloorStorage::PrefsBannerBidFloorStorage(Preferences& preferences, const std::string& adUnit)
    : _preferences(preferences),
      _floorKey(adUnit.empty() ? BannerFloorKey : BannerFloorKey + "_" + adUnit),
      _stateKey(adUnit.empty() ? BannerStateKey : BannerStateKey + "_" + adUnit)
{
}

double PrefsBannerBidFloorStorage::GetLastSuccessRevenueFloor() const
{
    const double stored = _preferences.GetFloat(_preferences.HasKey(_floorKey) ? _floorKey : BannerFloorKey);
    return IsPlausiblePrice(stored) ? stored / StoredFloorFactor : 0;
}

void PrefsBannerBidFloorStorage::SaveLastSuccessRevenueFloor(double floorRevenue)
{
    _preferences.SetFloat(_floorKey, float(floorRevenue * StoredFloorFactor));
}

std::optional<RevenueCollectionState> PrefsBannerBidFloorStorage::GetCollectionState() const
{
    const std::string text = _preferences.GetString(_preferences.HasKey(_stateKey) ? _stateKey : BannerStateKey);
    if (text.empty())
        return {};
    try
    {
        const auto state = ReadPlain<RevenueCollectionState>(text);
        return std::all_of(state.Data.begin(), state.Data.end(), &IsPlausiblePrice) ? std::optional(state)
                                                                                    : std::nullopt;
    }
    catch (const FormatError&)
    {
        return {};
    }
}

void PrefsBannerBidFloorStorage::SaveCollectionState(const RevenueCollectionState& state)
{
    _preferences.SetString(_stateKey, WritePlain(state));
}

void PrefsBannerBidFloorStorage::Clear()
{
    _preferences.DeleteKey(_floorKey);
    _preferences.DeleteKey(_stateKey);
}
