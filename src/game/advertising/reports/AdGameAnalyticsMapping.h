#pragma once

#include "ads/events/AdPayloads.h"
#include "game/advertising/AdPlacements.h"
#include "game/analytics/AnalyticsValue.h"

// Translates the ad library's events into the terms of the game's own reports.
namespace AdGameAnalyticsMapping
{
// "Interstitial", "Rewarded", "Banner".
std::string ToAdvertiseAdType(AdFormat format);
// "INTER", "REWARDED", "BANNER".
std::string ToMaxAdFormat(AdFormat format);
// -1 when it is not known.
int64_t WaterfallLatencyMillis(const std::optional<AdditionalInfoPayload>& info);

inline bool IsLoadSuccess(AdLoadStatuses status)
{
    return status == AdLoadStatuses::Success;
}

inline bool IsShowSuccess(AdShowStatuses status)
{
    return status == AdShowStatuses::Success;
}

// The placement that the player asked for takes precedence over the name under which the ad was shown.
std::optional<RewardedPlacements> TryResolveRewardedPlacement(
    std::optional<RewardedPlacements> pending, const std::string& placementName);

// How much more the ad paid than the price from which its floor was derived, in per cent.
Decimal CalculateRevenueDiff(const std::optional<BidfloorInfoPayload>& bidfloor);
AnalyticsMap BuildInterstitialShownParameters(
    const std::optional<AdditionalInfoPayload>& info, const std::optional<BidfloorInfoPayload>& bidfloor,
    int64_t latency);

// Nothing sends these two events yet.
constexpr const char* InitializedEventName = "ad_initialized";
constexpr const char* ValidatedEventName = "ad_validated";
AnalyticsMap BuildAdUnitsMap(const AdUnitsListsPayload& lists);
AnalyticsMap BuildInitializedParameters(const AdInitializedPayload& payload);
AnalyticsMap BuildValidatedParameters(const AdValidatedPayload& payload);
}
