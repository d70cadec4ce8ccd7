#include "ads/banner/BannerContexts.h"

#include "ads/providers/LoadStateContext.h"

void BannerCreativeContext::Begin(
    std::string trackingId, std::optional<AdInfoDTO> adInfo, std::string placement,
    std::optional<BidfloorInfoPayload> bidfloorInfo, const LoadStateContext& load)
{
    TrackingId = std::move(trackingId);
    AdInfo = std::move(adInfo);
    Placement = std::move(placement);
    BidfloorInfo = std::move(bidfloorInfo);
    CallbackLatencySeconds = load.CallbackLatencySeconds();
    AdReviewCreativeId = load.AdReviewCreativeId;
    _requestAttempt = load.RequestAttempt;
    IsReported = false;
}

void BannerCreativeContext::CaptureAdReviewCreativeId(const LoadStateContext& load)
{
    if (HasUnreported() && AdReviewCreativeId.empty() && load.RequestAttempt == _requestAttempt)
        AdReviewCreativeId = load.AdReviewCreativeId;
}
