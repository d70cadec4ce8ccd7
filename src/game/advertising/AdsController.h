#pragma once

#include "game/advertising/formats/AdBannerController.h"
#include "game/advertising/formats/AdInterstitialController.h"
#include "game/advertising/formats/AdRewardedController.h"

class RewardedAdAvailableEventService;
class RewardedShows;

// The game's access to advertisements, with one controller for each format. It lives in the main scene.
class AdsController : public Object
{
public:
    AdsController(
        AdBannerController& banner, AdInterstitialController& interstitial, AdRewardedController& rewarded,
        RewardedShows& shows, AdvertisingRules& rules, RewardedAdAvailableEventService& availability,
        IMediationSdk& sdk);

    // While this is false, CanShow returns false for every placement.
    bool IsAdsAvailable = true;

    AdBannerController& Banner() { return _banner; }
    AdInterstitialController& Interstitial() { return _interstitial; }
    // The configuration says whether an interstitial may stand in for a video.
    IAdRewardedController& Rewarded();
    // For AdRewardedHandler.
    RewardedShows& Shows() { return _shows; }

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
    RewardedShows& _shows;
    AdvertisingRules& _rules;
    RewardedAdAvailableEventService& _availability;
    IMediationSdk& _sdk;
};
