#pragma once

#include "ads/selectors/IRevenueProvider.h"
#include "ads/selectors/PrefsBannerBidFloorStorage.h"

// Learns the floor of a banner unit from the prices of its last loads, and lowers it with each request without an ad.
class BannerRevenueProvider : public IRevenueProvider
{
public:
    // Continues with what was stored for this ad unit.
    BannerRevenueProvider(Preferences& preferences, const std::string& adUnit, BannerSelectorConfiguration config);

    bool CanLoad() const { return !_hided && _config.IsEnabled; }
    bool IsBidfloorActive() const { return _config.IsEnabled && _revenueConfig.HasMultipliers(); }
    // The learnt floor; 0 while there is none.
    Decimal StartRevenue() const { return _startRevenue; }
    // Attempt counts all failures since the last ad and determines the wait. NoFillAttempt counts only the requests
    // without an ad and determines the multiplier.
    int Attempt() const override { return _attempt; }
    int NoFillAttempt() const { return _noFillAttempt; }
    // 0 until a floor is learnt.
    Decimal GetTargetRevenue() const override;

    void OnStartShow() { _hided = false; }
    void OnHide() { _hided = true; }
    void OnLoadSuccess(Decimal revenue);
    void SetBaseRevenue(Decimal revenue) override { OnLoadSuccess(revenue); }
    // The first counts a request without an ad, the second one that failed for another reason.
    void IncrementAttempt() override;
    void IncrementRetryOnly() { ++_attempt; }
    void ResetLoadStates() { _attempt = _noFillAttempt = 0; }
    void ResetAttempt() override { ResetLoadStates(); }
    // Forgets everything, also what is stored.
    void Reset() override;

private:
    bool CanUseStartRevenue() const { return _config.MinimumRequestCount >= 1 && _startRevenue > 0; }
    Decimal GetTargetCoefficient() const;
    bool ShouldRecalculateBidFloor() const;
    void UpdateRevenueIfNeeded();
    Decimal CalculateBidFloor() const;
    Decimal CalculateMedianBidFloor() const;
    Decimal CalculateAverageBidFloor() const;

    BannerSelectorConfiguration _config;
    SelectorRevenueConfiguration _revenueConfig;
    PrefsBannerBidFloorStorage _storage;
    RevenueCollection _revenueCollection;
    Decimal _startRevenue;
    int _attempt = 0;
    int _noFillAttempt = 0;
    bool _hided = false;
};
