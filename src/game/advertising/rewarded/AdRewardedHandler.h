#pragma once

#include "base/events/Callback.h"
#include "game/advertising/AdPlacements.h"
#include "kit/dialogs/toasts/NotificationDialog.h"

class AdsController;

class IAdRewardedHandler
{
public:
    virtual ~IAdRewardedHandler() = default;

    // True when a video has started. onComplete runs at most once, when the reward is earned; onHide always runs once
    // at the end, possibly within this call. The video can outlive its handler, so let a service own onComplete.
    virtual bool Show(RewardedPlacements placement, Callback<> onComplete, Callback<> onHide = {}) = 0;
};

// Plays every rewarded video. Each owner has its own handler, which ignores clicks shortly after starting a video.
class AdRewardedHandler : public IAdRewardedHandler
{
public:
    // Seconds of real time.
    static constexpr double TimeToAllowNextShow = 3;

    // The toast that says "no video" appears on that screen.
    AdRewardedHandler(AdsController& ads, DialogNotificationScreen screen, Callback<> onStart = {});

    bool Show(RewardedPlacements placement, Callback<> onComplete, Callback<> onHide = {}) override;
    // Gives the reward as if a video had been watched.
    void OnInterstitialInsteadOfRewardedFinished(const Callback<>& onComplete);

private:
    AdsController& _ads;
    DialogNotificationScreen _screen;
    Callback<> _onStart;
    double _lastShowTime = 0;
};
