#pragma once

#include "ads/selectors/IRevenueProvider.h"

// Calculates the floor for the next request of an interstitial or a video: the last price found, times a multiplier.
// Each request without an ad moves on to the next multiplier of the list.
class FullscreenRevenueProvider : public IRevenueProvider
{
public:
    void Initialize(const FullscreenSelectorConfiguration& configuration);

    bool IsBidfloorActive() const { return _isEnabled && _configuration.HasMultipliers(); }
    // 0 while no price is known.
    Decimal BaseRevenue() const { return _baseRevenue; }
    int Attempt() const override { return _attempt; }
    Decimal GetTargetRevenue() const override;

    void SetBaseRevenue(Decimal revenue) override;
    // Counts only while a price is known; until then every request uses the start floor.
    void IncrementAttempt() override;
    void ResetAttempt() override { _attempt = 0; }
    void Reset() override;

private:
    SelectorRevenueConfiguration _configuration;
    bool _isEnabled = false;
    Decimal _baseRevenue;
    int _attempt = 0;
};
