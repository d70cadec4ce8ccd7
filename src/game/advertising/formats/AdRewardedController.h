#pragma once

#include "base/tasks/Task.h"
#include "game/advertising/AdPlacements.h"
#include "game/advertising/formats/AdControllerBase.h"
#include "game/advertising/formats/FullscreenResult.h"

class AdAnalyticsService;
class AdInterstitialController;
class AdPlaceholderView;
class AdsPlayerSettings;
class Advertise;
class BiAnalyticsHelper;

class IAdRewardedController
{
public:
    virtual ~IAdRewardedController() = default;

    virtual bool CanShow(RewardedPlacements placement) = 0;
    // The result is empty when nothing can be shown.
    virtual Task<std::optional<FullscreenResult>> Show(RewardedPlacements placement) = 0;
    // Reports what the last CanShow has found.
    virtual void SendAdAvailable() = 0;
};

// Videos that the player asks for. They are available at every level, without pauses, and also with "no ads".
class AdRewardedController : public Object, public IAdRewardedController
{
public:
    AdRewardedController(
        Advertise& advertise, AdPlaceholderView& placeholder, AdsPlayerSettings& settings, AdAnalyticsService& watchdog,
        BiAnalyticsHelper& bi);

    bool CanShow(RewardedPlacements placement) override;
    Task<std::optional<FullscreenResult>> Show(RewardedPlacements placement) override;
    void SendAdAvailable() override;

private:
    Advertise& _advertise;
    AdPlaceholderView& _placeholder;
    AdsPlayerSettings& _settings;
    AdAnalyticsService& _watchdog;
    BiAnalyticsHelper& _bi;
    AdAvailability _availability;
};

// Shows an interstitial when no video is ready.
class AdRewardedOrStitialController : public Object, public IAdRewardedController
{
public:
    AdRewardedOrStitialController(AdRewardedController& rewarded, AdInterstitialController& interstitial);

    bool CanShow(RewardedPlacements placement) override;
    Task<std::optional<FullscreenResult>> Show(RewardedPlacements placement) override;
    void SendAdAvailable() override;

private:
    AdRewardedController& _rewarded;
    AdInterstitialController& _interstitial;
};
