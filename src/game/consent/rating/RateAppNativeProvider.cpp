#include "game/consent/rating/RateAppNativeProvider.h"

#include "base/log/Dbg.h"
#include "services/store/ReviewService.h"

Task<NativeRateAppRequestResult> AndroidRateAppNativeProvider::Request()
{
    const ReviewInfo info = co_await _review.RequestReviewFlow();
    ReviewErrorCode error = info.Error;
    if (error == ReviewErrorCode::NoError)
        error = co_await _review.LaunchReviewFlow(info);
    if (error != ReviewErrorCode::NoError)
        co_return NativeRateAppRequestResult{.Error = EnumName(error)};
    co_return NativeRateAppRequestResult{.IsSuccess = true};
}

Task<NativeRateAppRequestResult> MockRateAppNativeProvider::Request()
{
    Dbg::Log("[RateApp] Show Native Dialog");
    return Task<NativeRateAppRequestResult>::From({.IsSuccess = true});
}
