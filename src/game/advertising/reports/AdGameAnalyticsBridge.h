#pragma once

#include "ads/events/AdvertisingEventBus.h"

class AdAnalyticsService;
class AdRevenueService;
class AdRewardedAnalyticsContext;
class AppAnalytics;
class FrameQueues;

// Turns the ad library's events about loaded, paid and finished ads into the game's own reports. They are sent before
// the next updates, not within the event.
class AdGameAnalyticsBridge : public Object
{
public:
    AdGameAnalyticsBridge(
        IAdEventStream& events, AdRevenueService& revenue, AdAnalyticsService& watchdog,
        AdRewardedAnalyticsContext& context, AppAnalytics& analytics, FrameQueues& queues);

private:
    template <class Payload>
    void Listen(IAdEventStream& events, void (AdGameAnalyticsBridge::*report)(const Payload&));

    void OnAdLoaded(const AdLoadedPayload& payload);
    void OnAdRevenue(const AdRevenuePayload& payload);
    void OnAdFinished(const AdFinishedPayload& payload);
    void OnInterstitialFinished(const AdFinishedPayload& payload, int64_t latency);
    void OnRewardedFinished(const AdFinishedPayload& payload);
    void OnBannerFinished(const AdFinishedPayload& payload);

    AdRevenueService& _revenue;
    AdAnalyticsService& _watchdog;
    AdRewardedAnalyticsContext& _context;
    AppAnalytics& _analytics;
    FrameQueues& _queues;
};
