#include "game/advertising/AdsController.h"

#include "game/advertising/AdvertisingRules.h"
#include "game/advertising/RewardedAdAvailableEventService.h"
#include "services/ads/MediationSdk.h"

AdsController::AdsController(
    AdBannerController& banner, AdInterstitialController& interstitial, AdRewardedController& rewarded,
    RewardedVideoPlayer& videoPlayer, AdvertisingRules& rules, RewardedAdAvailableEventService& availability,
    IMediationSdk& sdk)
    : _banner(banner),
      _interstitial(interstitial),
      _rewarded(rewarded),
      _rewardedOrInterstitial(rewarded, interstitial),
      _videoPlayer(videoPlayer),
      _rules(rules),
      _availability(availability),
      _sdk(sdk)
{
}

IAdRewardedController& AdsController::Rewarded()
{
    if (_rules.Current().NeedShowInterInsteadOfRewarded)
        return _rewardedOrInterstitial;
    return _rewarded;
}

bool AdsController::CanShow(RewardedPlacements placement)
{
    if (placement == RewardedPlacements::None || !IsAdsAvailable)
        return false;
    IAdRewardedController& controller = Rewarded();
    const bool canShow = controller.CanShow(placement);
    _availability.SetStatus(controller, placement, canShow);
    return canShow;
}

bool AdsController::CanShow(InterstitialPlacements placement)
{
    return IsAdsAvailable && _interstitial.CanShow(placement);
}

bool AdsController::CanShow(BannerPlacements placement)
{
    return IsAdsAvailable && _banner.CanShow(placement);
}

void AdsController::ShowTestScreen()
{
    _sdk.ShowMediationDebugger();
}
