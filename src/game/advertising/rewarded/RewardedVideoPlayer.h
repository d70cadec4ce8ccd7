#pragma once

#include "base/events/Callback.h"
#include "base/tasks/Task.h"
#include "game/advertising/AdPlacements.h"

class AdRewardedAnalyticsContext;
class AdsController;
class AdvertisingRules;
class AppAnalytics;
class Clocks;
class DialogsManager;
class InternetConnectionInfoService;
class QuestsEvents;
enum class DialogNotificationScreen : int;

// Plays the videos of all handlers, so that a video still earns its reward when the button that started it is gone.
class RewardedVideoPlayer : public Object
{
public:
    struct Listeners
    {
        Callback<> OnStart;
        Callback<> OnComplete;
        Callback<> OnHide;
    };

    RewardedVideoPlayer(
        AdvertisingRules& rules, AdRewardedAnalyticsContext& context, DialogsManager& dialogs, AppAnalytics& analytics,
        InternetConnectionInfoService& connection, QuestsEvents& quests, const Clocks& clocks);

    // Seconds of real time since the start.
    double Now() const;

    // Reports the click. False when there is no video, which a toast tells the player.
    bool AcceptClick(AdsController& ads, RewardedPlacements placement, DialogNotificationScreen screen);
    Task<> Run(AdsController& ads, RewardedPlacements placement, Listeners listeners);
    void GrantReward(const Callback<>& onComplete);

private:
    AdvertisingRules& _rules;
    AdRewardedAnalyticsContext& _context;
    DialogsManager& _dialogs;
    AppAnalytics& _analytics;
    InternetConnectionInfoService& _connection;
    QuestsEvents& _quests;
    const Clocks& _clocks;
};
