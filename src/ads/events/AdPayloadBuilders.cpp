#include "ads/events/AdPayloadBuilders.h"

#include "ads/banner/BannerContexts.h"
#include "ads/configuration/AdSettings.h"
#include "ads/providers/AdStateContext.h"
#include "ads/providers/BidfloorContext.h"
#include "ads/providers/LoadStateContext.h"
#include "ads/providers/ShowStateContext.h"

namespace
{
AdditionalInfoPayload BuildWaterfallInfo(
    const std::string& adUnit, int64_t callbackLatency, int64_t sdkMillis,
    const std::optional<WaterfallInfoDTO>& waterfall)
{
    AdditionalInfoPayload info{.AdUnit = adUnit, .CallBackLatency = callbackLatency, .SdkLatency = sdkMillis / 1000};
    if (waterfall)
    {
        info.WaterfallName = waterfall->Name;
        info.TestName = waterfall->TestName;
        info.WaterfallLatency = waterfall->LatencyMillis / 1000;
    }
    return info;
}

AdditionalInfoPayload FromAdInfo(
    const std::string& adUnit, int64_t callbackLatency, const AdInfoDTO& ad, const std::string& adReviewCreativeId)
{
    AdditionalInfoPayload info = BuildWaterfallInfo(adUnit, callbackLatency, ad.LatencyMillis, ad.WaterfallInfo);
    info.Success = AdditionalInfoSuccessPayload{
        .Network = ad.NetworkName,
        .CreativeId = ad.CreativeIdentifier,
        .AdReviewCreativeId = adReviewCreativeId,
        .NetworkPlacement = ad.NetworkPlacement,
        .RevenuePrecision = ad.RevenuePrecision,
        .DspName = ad.DspName,
    };
    return info;
}

AdditionalInfoPayload FromError(const std::string& adUnit, int64_t callbackLatency, const ErrorInfoDTO& error)
{
    AdditionalInfoPayload info =
        BuildWaterfallInfo(adUnit, callbackLatency, error.LatencyMillis, error.waterfallInfoDto);
    info.Failure = AdditionalInfoFailurePayload{
        .MaxCode = error.Code,
        .MaxMessage = error.Message,
        .NetworkCode = error.MediatedNetworkErrorCode,
        .NetworkMessage = error.MediatedNetworkErrorMessage,
    };
    return info;
}

int64_t CallbackLatencyOf(const ContextContainer& contexts)
{
    const auto load = contexts.Get<LoadStateContext>();
    return load ? load->CallbackLatencySeconds() : 0;
}

AdditionalInfoPayload BuildAdditionalInfo(const ContextContainer& contexts, const AdStateContext& ad, bool preferError)
{
    const int64_t latency = CallbackLatencyOf(contexts);
    if (preferError && (ad.errorInfoDto || !ad.adInfoDto))
        return FromError(ad.AdUnit, latency, ad.errorInfoDto.value_or(ErrorInfoDTO()));
    if (!ad.adInfoDto)
        return FromAdInfo(ad.AdUnit, latency, {}, "");
    const auto load = contexts.Get<LoadStateContext>();
    return FromAdInfo(ad.AdUnit, latency, *ad.adInfoDto, load ? load->AdReviewCreativeId : "");
}

// Makes a payload and fills in the members of all its base records.
template <class Payload>
std::optional<Payload> BeginPayload(const ContextContainer& contexts, bool preferError = false)
{
    const auto ad = contexts.Get<AdStateContext>();
    if (!ad)
        return {};
    Payload payload;
    payload.AdType = ad->Format;
    payload.AdUnit = ad->AdUnit;
    payload.TrackingId = ad->TrackingId;
    if constexpr (std::is_base_of_v<AdMonetizedEventPayload, Payload>)
    {
        payload.AdditionalInfo = BuildAdditionalInfo(contexts, *ad, preferError);
        payload.Revenue = ad->adInfoDto ? ad->adInfoDto->Revenue : Decimal();
        if (const auto bidfloor = contexts.Get<BidfloorContext>())
            payload.BidfloorInfo = bidfloor->BuildInfo(payload.Revenue);
    }
    if constexpr (std::is_base_of_v<AdPlacementEventPayload, Payload>)
        payload.Placement = AdEventContextReader::Placement(contexts);
    return payload;
}

// An ad without a price of its own is worth at least the floor for which it was requested.
void SubstituteRevenue(AdMonetizedEventPayload& payload)
{
    if (payload.BidfloorInfo && payload.Revenue <= 0)
        payload.Revenue = payload.BidfloorInfo->RequestedRevenue;
}

void FillFromCreative(AdFinishedPayload& payload, const BannerCreativeContext& creative)
{
    payload.TrackingId = creative.TrackingId;
    payload.Revenue = creative.AdInfo->Revenue;
    payload.BidfloorInfo = creative.BidfloorInfo;
    payload.AdditionalInfo =
        FromAdInfo(payload.AdUnit, creative.CallbackLatencySeconds, *creative.AdInfo, creative.AdReviewCreativeId);
    if (!creative.Placement.empty())
        payload.Placement = creative.Placement;
}

AdUnitsListsPayload BuildAdUnits(const std::optional<AdConfiguration>& configuration)
{
    if (!configuration)
        return {};
    return {
        .Banners = configuration->GetAdUnitList(AdFormat::Banner),
        .Interstitials = configuration->GetAdUnitList(AdFormat::Inter),
        .Rewards = configuration->GetAdUnitList(AdFormat::Reward),
    };
}
}

std::optional<AdRequestedPayload> AdRequestedPayloadBuilder::Build(const ContextContainer& contexts)
{
    auto payload = BeginPayload<AdRequestedPayload>(contexts);
    if (const auto load = contexts.Get<LoadStateContext>(); payload && load)
    {
        payload->LoadAttempt = load->LoadAttempt;
        payload->RequestAttempt = load->RequestAttempt;
    }
    return payload;
}

std::optional<AdLoadedPayload> AdLoadedPayloadBuilder::Build(const ContextContainer& contexts)
{
    const auto load = contexts.Get<LoadStateContext>();
    const AdLoadStatuses status = load && load->LoadResult ? load->LoadResult->Status : AdLoadStatuses::Failure;
    auto payload = BeginPayload<AdLoadedPayload>(contexts, status != AdLoadStatuses::Success);
    if (!payload)
        return {};
    payload->Status = status;
    payload->LoadAttempt = load ? load->LoadAttempt : 0;
    if (status == AdLoadStatuses::Success)
        SubstituteRevenue(*payload);
    return payload;
}

std::optional<AdStartedPayload> AdStartedPayloadBuilder::Build(const ContextContainer& contexts)
{
    auto payload = BeginPayload<AdStartedPayload>(contexts);
    if (!payload)
        return {};
    if (const auto show = contexts.Get<ShowStateContext>())
        payload->SubstitutionReason = show->SubstitutionReason;
    SubstituteRevenue(*payload);
    return payload;
}

std::optional<AdRevenuePayload> AdRevenuePayloadBuilder::Build(const ContextContainer& contexts)
{
    auto payload = BeginPayload<AdRevenuePayload>(contexts);
    if (payload)
        SubstituteRevenue(*payload);
    return payload;
}

std::optional<AdDisplayFailedPayload> AdDisplayFailedPayloadBuilder::Build(const ContextContainer& contexts)
{
    auto payload = BeginPayload<AdDisplayFailedPayload>(contexts);
    if (!payload)
        return {};
    const auto show = contexts.Get<ShowStateContext>();
    const ErrorInfoDTO error = show && show->DisplayErrorInfo ? *show->DisplayErrorInfo : ErrorInfoDTO();
    payload->AdditionalInfo = FromError(payload->AdUnit, CallbackLatencyOf(contexts), error);
    return payload;
}

std::optional<AdFinishedPayload> AdFinishedPayloadBuilder::Build(const ContextContainer& contexts)
{
    auto payload = BeginPayload<AdFinishedPayload>(contexts);
    if (!payload)
        return {};
    if (const auto creative = contexts.Get<BannerCreativeContext>(); creative && creative->AdInfo)
        FillFromCreative(*payload, *creative);
    SubstituteRevenue(*payload);

    const auto show = contexts.Get<ShowStateContext>();
    payload->Status = AdShowStatusResolver::Resolve(show ? show->ShowResult : std::nullopt);
    if (!show)
        return payload;
    payload->DisplayDuration = show->GetDisplayDurationSeconds();
    payload->IsClicked = show->IsClicked;
    payload->IsRewardReceived = show->IsRewardReceived || (show->ShowResult && show->ShowResult->IsRewardReceived);
    payload->StartWatchTime = show->StartWatchTime;
    payload->SubstitutionReason = show->SubstitutionReason;
    return payload;
}

AdInitializedPayload AdInitializedPayloadBuilder::Build(bool isSuccess, const AdSettings& settings)
{
    return {
        .AdUnitsDefault = BuildAdUnits(settings.DefaultConfig),
        .AdUnitsRemoteConfig = BuildAdUnits(settings.ActualConfig),
        .Status = isSuccess ? "success" : "failure",
    };
}

std::string AdEventContextReader::Placement(const ContextContainer& contexts)
{
    if (const auto show = contexts.Get<ShowStateContext>(); show && !show->Placement.empty())
        return show->Placement;
    const auto create = contexts.Get<BannerCreateContext>();
    return create ? create->Placement : "";
}

AdShowStatuses AdShowStatusResolver::Resolve(const std::optional<AdShowResult>& result)
{
    if (!result)
        return AdShowStatuses::DisplayFailed;
    switch (result->End)
    {
    case AdShowEnd::Timeout:
        return AdShowStatuses::Timeout;
    case AdShowEnd::PlaceholderClick:
    case AdShowEnd::PlaceholderTimeout:
    case AdShowEnd::PlaceholderCanceled:
        return AdShowStatuses::Placeholder;
    default:
        return result->IsSuccess ? AdShowStatuses::Success : AdShowStatuses::DisplayFailed;
    }
}
