#pragma once

#include "ads/selectors/RevenueCollection.h"

class Preferences;

// Keeps what a banner unit has learnt for the next start. A unit without entries of its own reads those without a unit.
class PrefsBannerBidFloorStorage
{
public:
    PrefsBannerBidFloorStorage(Preferences& preferences, const std::string& adUnit);

    // 0 when there is none.
    double GetLastSuccessRevenueFloor() const;
    void SaveLastSuccessRevenueFloor(double floorRevenue);
    // Nothing when it is missing or damaged.
    std::optional<RevenueCollectionState> GetCollectionState() const;
    void SaveCollectionState(const RevenueCollectionState& state);
    void Clear();

private:
    Preferences& _preferences;
    std::string _floorKey;
    std::string _stateKey;
};
