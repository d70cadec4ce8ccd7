#pragma once

#include "ads/configuration/AdParamValidationResult.h"
#include "base/enums/Enum.h"
#include "base/math/Decimal.h"

#include <optional>
#include <vector>

// How ad units are asked for ads above a price floor.

struct SelectorRevenueConfiguration
{
    // If true, a floor of 0 is removed from the ad unit instead of being sent.
    bool IsCleanupRevenue = false;
    // The floor while no price is known (only for interstitials and videos), and the lowest possible floor.
    Decimal StartRevenue;
    Decimal MinRevenue;
    // The floor is the known price times one of these. Each request without an ad moves on to the next entry.
    std::optional<std::vector<Decimal>> RevenueMultipliers;

    bool HasMultipliers() const { return RevenueMultipliers && !RevenueMultipliers->empty(); }
    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
    std::string ToString() const;
};

struct AdSelectorConfiguration
{
    bool IsEnabled = false;
    std::optional<std::vector<std::string>> AdUnits;
    std::optional<SelectorRevenueConfiguration> Revenue;

    bool HasAdUnits() const { return AdUnits && !AdUnits->empty(); }
};

// Reading trims the names of the ad units and converts them to lower case.
struct FullscreenSelectorConfiguration : AdSelectorConfiguration
{
    // After this many requests without an ad the search ends, or starts over with StartRevenue if no ad is ready.
    int MaxAttempts = 0;
    // The wait before the next unit is asked, once an ad is ready.
    double LoadTimeout = 0;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

using InterstitialSelectorConfiguration = FullscreenSelectorConfiguration;
using RewardedSelectorConfiguration = FullscreenSelectorConfiguration;

ENUM(RevenueAggregation, Median = 0, Average = 1)

struct BannerSelectorConfiguration : AdSelectorConfiguration
{
    // The floor is calculated from MinimumRequestCount prices. Then RequestCount of them are dropped (0: all).
    int MinimumRequestCount = 0;
    int RequestCount = 0;
    ::RevenueAggregation RevenueAggregation = ::RevenueAggregation::Median;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

struct SelectorConfigurations
{
    std::optional<InterstitialSelectorConfiguration> Interstitial;
    std::optional<RewardedSelectorConfiguration> Reward;
    std::optional<BannerSelectorConfiguration> Banner;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};
