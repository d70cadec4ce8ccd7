#pragma once

#include "ads/contract/AdRecords.h"
#include "ads/contract/BannerShowParams.h"
#include "ads/events/BidfloorInfoPayload.h"
#include "ads/kernel/ContextContainer.h"

class LoadStateContext;

// What the banner was last asked to be.
class BannerCreateContext : public BaseStateContext
{
public:
    using BaseStateContext::BaseStateContext;

    std::string Placement;
    // Nothing before the first show.
    std::optional<BannerShowParams> Configuration;
};

// The picture on the screen, as it was when it came: the other contexts go on to the next one before it has ended.
class BannerCreativeContext : public BaseStateContext
{
public:
    using BaseStateContext::BaseStateContext;

    bool HasUnreported() const { return AdInfo && !IsReported; }
    void Begin(
        std::string trackingId, std::optional<AdInfoDTO> adInfo, std::string placement,
        std::optional<BidfloorInfoPayload> bidfloorInfo, const LoadStateContext& load);
    // Takes a creative id that has come late, but never that of a later request.
    void CaptureAdReviewCreativeId(const LoadStateContext& load);
    void MarkReported() { IsReported = true; }

    std::string TrackingId;
    std::optional<AdInfoDTO> AdInfo;
    // Its end was reported.
    bool IsReported = false;
    std::string Placement;
    std::optional<BidfloorInfoPayload> BidfloorInfo;
    int64_t CallbackLatencySeconds = 0;
    std::string AdReviewCreativeId;

private:
    int _requestAttempt = 0;
};
