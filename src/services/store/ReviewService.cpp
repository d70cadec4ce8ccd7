#include "services/store/ReviewService.h"

#include "engine/frame/Wait.h"
#include "services/desktop/Opener.h"
#include "services/device/BuildSettings.h"

Task<ReviewInfo> LocalReviewService::RequestReviewFlow()
{
    co_await Wait::NextFrame();
    if (_settings.StoreLink.empty())
        co_return ReviewInfo{.Error = ReviewErrorCode::PlayStoreNotFound};
    co_return ReviewInfo{.Ticket = _settings.StoreLink};
}

Task<ReviewErrorCode> LocalReviewService::LaunchReviewFlow(ReviewInfo info)
{
    co_await Wait::NextFrame();
    co_return _opener.Open(info.Ticket) ? ReviewErrorCode::NoError : ReviewErrorCode::ErrorLaunchingFlow;
}
