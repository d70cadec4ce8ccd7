#include "game/advertising/rewarded/AdRewardedHandler.h"

#include "game/advertising/AdsController.h"
#include "game/advertising/rewarded/RewardedVideoPlayer.h"

AdRewardedHandler::AdRewardedHandler(AdsController& ads, DialogNotificationScreen screen, Callback<> onStart)
    : _ads(ads),
      _screen(screen),
      _onStart(std::move(onStart))
{
}

bool AdRewardedHandler::Show(RewardedPlacements placement, Callback<> onComplete, Callback<> onHide)
{
    RewardedVideoPlayer& videoPlayer = _ads.VideoPlayer();
    if (videoPlayer.Now() - _lastShowTime < TimeToAllowNextShow || !videoPlayer.AcceptClick(_ads, placement, _screen))
    {
        onHide();
        return false;
    }

    _lastShowTime = videoPlayer.Now();
    videoPlayer.Run(_ads, placement, {_onStart, std::move(onComplete), std::move(onHide)});
    return true;
}

void AdRewardedHandler::OnInterstitialInsteadOfRewardedFinished(const Callback<>& onComplete)
{
    _ads.VideoPlayer().GrantReward(onComplete);
}
