#pragma once

#include "ads/selectors/RevenueCollection.h"

class Preferences;

// Stores what a banner has learnt, for the next start. If an ad unit has no entries of its own, those without a unit in
// their key are read.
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
