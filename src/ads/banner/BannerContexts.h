#pragma once

#include "ads/contract/AdRecords.h"
#include "ads/contract/BannerShowParams.h"
#include "ads/events/BidfloorInfoPayload.h"
#include "ads/kernel/ContextContainer.h"

class LoadStateContext;

// The placement and parameters with which the banner was last requested.
class BannerCreateContext : public BaseStateContext
{
public:
    using BaseStateContext::BaseStateContext;

    std::string Placement;
    // Empty before the first show.
    std::optional<BannerShowParams> Configuration;
};

// A snapshot of the creative on the screen, taken when it appeared. Its end is reported from here, because by then the
// other contexts already describe the next creative.
class BannerCreativeContext : public BaseStateContext
{
public:
    using BaseStateContext::BaseStateContext;

    bool HasUnreported() const { return AdInfo && !IsReported; }
    void Begin(
        std::string trackingId, std::optional<AdInfoDTO> adInfo, std::string placement,
        std::optional<BidfloorInfoPayload> bidfloorInfo, const LoadStateContext& load);
    // Takes over a creative id that arrived late, unless it belongs to a later request.
    void CaptureAdReviewCreativeId(const LoadStateContext& load);
    void MarkReported() { IsReported = true; }

    std::string TrackingId;
    std::optional<AdInfoDTO> AdInfo;
    // True once the end of this creative has been reported.
    bool IsReported = false;
    std::string Placement;
    std::optional<BidfloorInfoPayload> BidfloorInfo;
    int64_t CallbackLatencySeconds = 0;
    std::string AdReviewCreativeId;

private:
    int _requestAttempt = 0;
};
