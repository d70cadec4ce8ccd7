#pragma once

#include "ads/events/AdPayloads.h"
#include "game/advertising/AdPlacements.h"
#include "game/analytics/AnalyticsValue.h"

// How the game's own reports speak of what the ad library raises.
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

// What the player has asked for counts before the name that the ad was shown under.
std::optional<RewardedPlacements> TryResolveRewardedPlacement(
    std::optional<RewardedPlacements> pending, const std::string& placementName);

// By how many per cent the ad has paid more than the price that its floor was derived from.
Decimal CalculateRevenueDiff(const std::optional<BidfloorInfoPayload>& bidfloor);
AnalyticsMap BuildInterstitialShownParameters(
    const std::optional<AdditionalInfoPayload>& info, const std::optional<BidfloorInfoPayload>& bidfloor,
    int64_t latency);

// The game itself sends neither of these two.
constexpr const char* InitializedEventName = "ad_initialized";
constexpr const char* ValidatedEventName = "ad_validated";
AnalyticsMap BuildAdUnitsMap(const AdUnitsListsPayload& lists);
AnalyticsMap BuildInitializedParameters(const AdInitializedPayload& payload);
AnalyticsMap BuildValidatedParameters(const AdValidatedPayload& payload);
}
