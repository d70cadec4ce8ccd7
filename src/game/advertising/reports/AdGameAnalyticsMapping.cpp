#include "game/advertising/reports/AdGameAnalyticsMapping.h"

#include "ads/contract/AdFormatExtensions.h"
#include "ads/quality/AdInfoDtoMapper.h"
#include "base/text/Letters.h"

std::string AdGameAnalyticsMapping::ToAdvertiseAdType(AdFormat format)
{
    return format == AdFormat::Inter ? "Interstitial" : format == AdFormat::Reward ? "Rewarded" : EnumName(format);
}

std::string AdGameAnalyticsMapping::ToMaxAdFormat(AdFormat format)
{
    return format == AdFormat::Reward ? "REWARDED" : ToUpper(EnumName(format));
}

int64_t AdGameAnalyticsMapping::WaterfallLatencyMillis(const std::optional<AdditionalInfoPayload>& info)
{
    return info ? info->WaterfallLatency * 1000 : -1;
}

std::optional<RewardedPlacements> AdGameAnalyticsMapping::TryResolveRewardedPlacement(
    std::optional<RewardedPlacements> pending, const std::string& placementName)
{
    return pending ? pending : PlacementsHelper::TryParseRewarded(placementName);
}

Decimal AdGameAnalyticsMapping::CalculateRevenueDiff(const std::optional<BidfloorInfoPayload>& bidfloor)
{
    if (!bidfloor || bidfloor->BaseRevenue == 0)
        return 0;
    return (bidfloor->LoadedRevenue - bidfloor->BaseRevenue) / bidfloor->BaseRevenue * 100;
}

AnalyticsMap AdGameAnalyticsMapping::BuildInterstitialShownParameters(
    const std::optional<AdditionalInfoPayload>& info, const std::optional<BidfloorInfoPayload>& bidfloor,
    int64_t latency)
{
    return {
        {"latency", latency},
        {"ad_unit_id", info ? info->AdUnit : ""},
        {"type", bidfloor ? "with_bidfloor" : "no_bidfloor"},
        {"calls_number", bidfloor ? bidfloor->CallNumber : 0},
        {"latency_bidfloor", int64_t(bidfloor ? bidfloor->BidfloorLatency : 0)},
        {"revenue_diff", CalculateRevenueDiff(bidfloor).ToDouble()}};
}

AnalyticsMap AdGameAnalyticsMapping::BuildAdUnitsMap(const AdUnitsListsPayload& lists)
{
    return AnalyticsMap::FromJson(AdInfoDtoMapper::ExtractAdUnits(lists));
}

AnalyticsMap AdGameAnalyticsMapping::BuildInitializedParameters(const AdInitializedPayload& payload)
{
    return {
        {"status", payload.Status},
        {"ad_units_default", BuildAdUnitsMap(payload.AdUnitsDefault)},
        {"ad_units_remote_config", BuildAdUnitsMap(payload.AdUnitsRemoteConfig)}};
}

AnalyticsMap AdGameAnalyticsMapping::BuildValidatedParameters(const AdValidatedPayload& payload)
{
    return {
        {"ad_unit", payload.AdUnit},
        {"format", AdFormatExtensions::AdFormatToString(payload.Format)},
        {"is_valid", payload.IsValid},
        {"reason", payload.Reason}};
}
