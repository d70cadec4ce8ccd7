#pragma once

#include "game/advertising/formats/AdBannerController.h"
#include "game/advertising/formats/AdInterstitialController.h"
#include "game/advertising/formats/AdRewardedController.h"

class RewardedAdAvailableEventService;
class RewardedVideoPlayer;

// The game's access to advertisements, with one controller for each format. It lives in the main scene.
class AdsController : public Object
{
public:
    AdsController(
        AdBannerController& banner, AdInterstitialController& interstitial, AdRewardedController& rewarded,
        RewardedVideoPlayer& videoPlayer, AdvertisingRules& rules, RewardedAdAvailableEventService& availability,
        IMediationSdk& sdk);

    // While this is false, CanShow returns false for every placement.
    bool IsAdsAvailable = true;

    AdBannerController& Banner() { return _banner; }
    AdInterstitialController& Interstitial() { return _interstitial; }
    // The configuration says whether an interstitial may stand in for a video.
    IAdRewardedController& Rewarded();
    // For AdRewardedHandler.
    RewardedVideoPlayer& VideoPlayer() { return _videoPlayer; }

    bool CanShow(RewardedPlacements placement);
    bool CanShow(InterstitialPlacements placement);
    bool CanShow(BannerPlacements placement);

    // Opens the mediation's own debugger.
    void ShowTestScreen();

private:
    AdBannerController& _banner;
    AdInterstitialController& _interstitial;
    AdRewardedController& _rewarded;
    AdRewardedOrStitialController _rewardedOrInterstitial;
    RewardedVideoPlayer& _videoPlayer;
    AdvertisingRules& _rules;
    RewardedAdAvailableEventService& _availability;
    IMediationSdk& _sdk;
};
