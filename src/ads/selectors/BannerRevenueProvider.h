#pragma once

#include "ads/configuration/SelectorConfigurations.h"
#include "ads/selectors/PrefsBannerBidFloorStorage.h"

// Learns the floor of a banner unit from the prices of its last loads, and lowers it with each request without an ad.
class BannerRevenueProvider
{
public:
    // Goes on with what the unit has learnt before.
    BannerRevenueProvider(Preferences& preferences, const std::string& adUnit, BannerSelectorConfiguration config);

    bool CanLoad() const { return !_hided && _config.IsEnabled; }
    bool IsBidfloorActive() const { return _config.IsEnabled && _revenueConfig.HasMultipliers(); }
    // The learnt floor; 0 while there is none.
    Decimal StartRevenue() const { return _startRevenue; }
    // The failures since the last ad, which choose the wait; those among them without an ad choose the multiplier.
    int Attempt() const { return _attempt; }
    int NoFillAttempt() const { return _noFillAttempt; }
    // 0 until a floor is learnt.
    Decimal GetTargetRevenue() const;

    void OnStartShow() { _hided = false; }
    void OnHide() { _hided = true; }
    void OnLoadSuccess(Decimal revenue);
    // A request without an ad, and one that has failed otherwise.
    void IncrementAttempt();
    void IncrementRetryOnly() { ++_attempt; }
    void ResetLoadStates() { _attempt = _noFillAttempt = 0; }
    // Forgets everything, also what is stored.
    void Reset();

private:
    Decimal CalculateMedianBidFloor() const;
    Decimal CalculateAverageBidFloor() const;

    BannerSelectorConfiguration _config;
    SelectorRevenueConfiguration _revenueConfig;
    PrefsBannerBidFloorStorage _storage;
    RevenueCollection _revenues;
    Decimal _startRevenue;
    int _attempt = 0;
    int _noFillAttempt = 0;
    bool _hided = false;
};
