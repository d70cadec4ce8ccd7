#pragma once

#include "base/events/Callback.h"
#include "game/advertising/AdPlacements.h"
#include "kit/dialogs/toasts/NotificationDialog.h"

class AdsController;

class IAdRewardedHandler
{
public:
    virtual ~IAdRewardedHandler() = default;

    // True when a video has begun. onComplete runs at most once, when the reward is earned; onHide exactly once, at the
    // end, also inside this call. The video outlives its handler: let a service own the callback that pays.
    virtual bool Show(RewardedPlacements placement, Callback<> onComplete, Callback<> onHide = {}) = 0;
};

// The way of every rewarded video. Each owner has one of its own, which ignores a click right after the last one.
class AdRewardedHandler : public IAdRewardedHandler
{
public:
    // Seconds of real time.
    static constexpr double TimeToAllowNextShow = 3;

    // The toast that says "no video" appears on that screen.
    AdRewardedHandler(AdsController& ads, DialogNotificationScreen screen, Callback<> onStart = {});

    bool Show(RewardedPlacements placement, Callback<> onComplete, Callback<> onHide = {}) override;
    // Pays as a watched video does.
    void OnInterstitialInsteadOfRewardedFinished(const Callback<>& onComplete);

private:
    AdsController& _ads;
    DialogNotificationScreen _screen;
    Callback<> _onStart;
    double _lastShowTime = 0;
};
