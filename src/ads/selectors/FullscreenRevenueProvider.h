#pragma once

#include "ads/selectors/IRevenueProvider.h"

// The floor of the next request for an interstitial or a video: a multiple of the last price that was found, and the
// next multiple of the list after each request without an ad.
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
    // Counts only while a price is known: the start floor is asked for until an ad comes.
    void IncrementAttempt() override;
    void ResetAttempt() override { _attempt = 0; }
    void Reset() override;

private:
    SelectorRevenueConfiguration _configuration;
    bool _isEnabled = false;
    Decimal _baseRevenue;
    int _attempt = 0;
};
