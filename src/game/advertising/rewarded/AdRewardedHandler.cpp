#include "game/advertising/rewarded/AdRewardedHandler.h"

#include "game/advertising/AdsController.h"
#include "game/advertising/rewarded/RewardedShows.h"

AdRewardedHandler::AdRewardedHandler(AdsController& ads, DialogNotificationScreen screen, Callback<> onStart)
    : _ads(ads),
      _screen(screen),
      _onStart(std::move(onStart))
{
}

bool AdRewardedHandler::Show(RewardedPlacements placement, Callback<> onComplete, Callback<> onHide)
{
    RewardedShows& shows = _ads.Shows();
    if (shows.Now() - _lastShowTime < TimeToAllowNextShow || !shows.AcceptClick(_ads, placement, _screen))
    {
        onHide();
        return false;
    }

    _lastShowTime = shows.Now();
    shows.Run(_ads, placement, {_onStart, std::move(onComplete), std::move(onHide)});
    return true;
}

void AdRewardedHandler::OnInterstitialInsteadOfRewardedFinished(const Callback<>& onComplete)
{
    _ads.Shows().GrantReward(onComplete);
}
