#include "game/advertising/reports/AdGameAnalyticsBridge.h"

#include "engine/frame/FrameQueues.h"
#include "game/advertising/reports/AdAnalyticsService.h"
#include "game/advertising/reports/AdGameAnalyticsMapping.h"
#include "game/advertising/reports/AdRewardedAnalyticsContext.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/revenue/AdRevenueService.h"

namespace
{
namespace Mapping = AdGameAnalyticsMapping;

std::string NetworkOf(const AdTrackedEventPayload& payload)
{
    return payload.AdditionalInfo && payload.AdditionalInfo->Success ? payload.AdditionalInfo->Success->Network : "";
}
}

template <class Payload>
void AdGameAnalyticsBridge::Listen(IAdEventStream& events, void (AdGameAnalyticsBridge::*report)(const Payload&))
{
    events.SubscribeTo<Payload>(
        this, [report](AdGameAnalyticsBridge& self, const Payload& payload)
        { self._queues.MainThread().Post([later = Callback<Payload>(&self, report), payload] { later(payload); }); });
}

AdGameAnalyticsBridge::AdGameAnalyticsBridge(
    IAdEventStream& events, AdRevenueService& revenue, AdAnalyticsService& watchdog,
    AdRewardedAnalyticsContext& context, AppAnalytics& analytics, FrameQueues& queues)
    : _revenue(revenue),
      _watchdog(watchdog),
      _context(context),
      _analytics(analytics),
      _queues(queues)
{
    Listen(events, &AdGameAnalyticsBridge::OnAdLoaded);
    Listen(events, &AdGameAnalyticsBridge::OnAdRevenue);
    Listen(events, &AdGameAnalyticsBridge::OnAdFinished);
}

void AdGameAnalyticsBridge::OnAdLoaded(const AdLoadedPayload& payload)
{
    const bool isSuccess = Mapping::IsLoadSuccess(payload.Status);
    _analytics.TrackAdWaterfallResponse(
        Mapping::ToAdvertiseAdType(payload.AdType), Mapping::WaterfallLatencyMillis(payload.AdditionalInfo), isSuccess);
    if (isSuccess && payload.AdType == AdFormat::Reward)
        _watchdog.NotifyRewardedLoaded(NetworkOf(payload));
}

void AdGameAnalyticsBridge::OnAdRevenue(const AdRevenuePayload& payload)
{
    const AdFormat format = payload.AdType;
    if (format != AdFormat::Inter && format != AdFormat::Reward && format != AdFormat::Banner)
        return;
    const bool hasUnit = payload.AdditionalInfo && !payload.AdditionalInfo->AdUnit.empty();
    const double revenue = payload.Revenue.ToDouble();
    _analytics.TrackAdRevenue(
        format, NetworkOf(payload), hasUnit ? payload.AdditionalInfo->AdUnit : payload.AdUnit,
        Mapping::ToMaxAdFormat(format), revenue);
    _revenue.OnAdRevenuePaid(format, revenue);
}

void AdGameAnalyticsBridge::OnAdFinished(const AdFinishedPayload& payload)
{
    const int64_t latency = Mapping::WaterfallLatencyMillis(payload.AdditionalInfo);
    if (latency >= 0)
        _analytics.UpdateWaterfallLatencyCache(Mapping::ToAdvertiseAdType(payload.AdType), latency);

    if (payload.AdType == AdFormat::Inter)
        OnInterstitialFinished(payload, latency);
    else if (payload.AdType == AdFormat::Reward)
        OnRewardedFinished(payload);
    else if (payload.AdType == AdFormat::Banner)
        OnBannerFinished(payload);
}

void AdGameAnalyticsBridge::OnInterstitialFinished(const AdFinishedPayload& payload, int64_t latency)
{
    const bool isInsteadOfRewarded =
        payload.Placement == PlacementsHelper::Convert(InterstitialPlacements::InterstitialInsteadOfRewarded);
    const auto askedFor = isInsteadOfRewarded
                              ? Mapping::TryResolveRewardedPlacement(_context.Consume(), payload.Placement)
                              : std::nullopt;

    if (Mapping::IsShowSuccess(payload.Status))
    {
        _analytics.TrackInterstitialShown(
            Mapping::BuildInterstitialShownParameters(payload.AdditionalInfo, payload.BidfloorInfo, latency));
        if (askedFor)
        {
            _analytics.TrackRewardedVideoFinished(*askedFor);
            _analytics.TrackIntestitialInsteadOfRewardedFinished(*askedFor);
        }
    }
    if (payload.IsClicked)
        _analytics.TrackInterstitialClick();
}

void AdGameAnalyticsBridge::OnRewardedFinished(const AdFinishedPayload& payload)
{
    const auto askedFor = Mapping::TryResolveRewardedPlacement(_context.Consume(), payload.Placement);
    if (payload.IsRewardReceived && askedFor)
        _analytics.TrackRewardedVideoFinished(*askedFor);
}

void AdGameAnalyticsBridge::OnBannerFinished(const AdFinishedPayload& payload)
{
    if (Mapping::IsShowSuccess(payload.Status) || payload.Status == AdShowStatuses::Placeholder)
        _analytics.TrackBannerShown();
    if (payload.IsClicked)
        _analytics.TrackBannerClick();
}
