#pragma once

#include "ads/configuration/AdParamValidationResult.h"
#include "base/enums/Enum.h"
#include "base/math/Decimal.h"

#include <optional>
#include <vector>

// How ad units are asked for ads above a price floor.

struct SelectorRevenueConfiguration
{
    // A floor of 0 is taken away in place of being sent.
    bool IsCleanupRevenue = false;
    // The floor while no price is known, and the lowest one.
    Decimal StartRevenue;
    Decimal MinRevenue;
    // What the known price is multiplied by, after none, one, two … requests without an ad.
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

// Its units are read without blanks and in lower case.
struct FullscreenSelectorConfiguration : AdSelectorConfiguration
{
    // So many requests without an ad end a search.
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
    // The floor is learnt from so many prices, and so many of them are forgotten then (0: all).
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
