#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "base/log/Dbg.h"
#include "base/text/Format.h"
#include "base/text/Letters.h"
#include "base/text/Numbers.h"
#include "game/advertising/AdPlacements.h"
#include "game/analytics/ads/CreativeInfo.h"
#include "game/analytics/AnalyticConsts.h"
#include "game/analytics/AnalyticEventsRemoteConfig.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/consent/StatusConsentAccept.h"
#include "game/consent/TypeConsentStatus.h"
#include "kit/application/Consts.h"
#include "kit/application/FirebaseProvider.h"
#include "kit/config/RemoteValues.h"
#include "services/analytics/Attribution.h"

namespace
{
// The attribution service's code for our ad mediation.
constexpr int MediationNetworkCode = 3;

// Placements where a video pays coins.
constexpr RewardedPlacements CoinsRewardPlacements[] = {RewardedPlacements::Store, RewardedPlacements::DailyBonus};

const char* ConsentAcceptName(StatusConsentAccept status)
{
    if (status == StatusConsentAccept::NotSet)
        return "no_value_set";
    return status == StatusConsentAccept::Accepted ? "yes" : "no";
}
}

void AppAnalytics::TrackBannerShown()
{
    Guard(
        [&]
        {
            const CreativeInfo banner = Services().Get<AdCreativePlayerSettings>().LastBannerInfo;
            TrackEvent(
                "ad_banner_shown", {{"network_name", banner.NetworkName}, {"latency", WaterfallLatency("Banner")}});
            if (const auto milestone = Services().Get<AnalyticsPlayerSettings>().CountBanner())
                TrackEvent(Format("ad_banner_shown_{0}", *milestone));
        });
}

void AppAnalytics::TrackInterstitialShown()
{
    TrackInterstitialShown(AnalyticsMap());
}

void AppAnalytics::TrackInterstitialShown(AnalyticsMap parameters)
{
    Guard(
        [&]
        {
            if (!parameters.Find("latency"))
                parameters.Set("latency", WaterfallLatency("Interstitial"));
            TrackEvent("ad_inters_shown", std::move(parameters));
            if (const auto milestone = Services().Get<AnalyticsPlayerSettings>().CountInterstitial())
                TrackEvent(Format("ad_show_interstitial_{0}", *milestone));
        });
}

void AppAnalytics::TrackRewardedVideoClickEvent(RewardedPlacements placement)
{
    TrackEvent("ad_rewarded_click", EnumName(placement), "ad_available");
}

void AppAnalytics::TrackRewardVideoClickNotAvailableEvent(RewardedPlacements placement)
{
    TrackEvent("ad_rewarded_click", EnumName(placement), "ad_not_available");
}

void AppAnalytics::TrackRewardVideoClickNoInternetEvent(RewardedPlacements placement)
{
    TrackEvent("ad_rewarded_click", EnumName(placement), "no_internet");
}

void AppAnalytics::TrackRewardedVideoFinished(RewardedPlacements placement)
{
    Guard(
        [&]
        {
            if (std::ranges::count(CoinsRewardPlacements, placement) > 0)
                TrackCoinResourceSource(
                    Services().Get<RemoteValues>().EconomyCoinsPerRewardedVideo(), "reward", "videoAds");
            TrackEvent("rewarded_video_finished", {{"latency", WaterfallLatency("Rewarded")}});
            TrackEvent(Format("rewarded_video_finished_{0}", placement));
            TrackPropertyCounter("saw_rewarded_video");
            if (const auto milestone = Services().Get<AnalyticsPlayerSettings>().CountRewardedVideo())
                TrackEvent(Format("rewarded_video_finished_{0}", *milestone));
        });
}

void AppAnalytics::TrackIntestitialInsteadOfRewardedFinished(RewardedPlacements placement)
{
    TrackEvent("inter_rw_finished");
    TrackEvent(Format("inter_rw_finished_{0}", placement));
}

void AppAnalytics::TrackAdRevenue(
    AdFormat, const std::string& networkName, const std::string& adUnitId, const std::string& adFormat, double revenue)
{
    Guard(
        [&]
        {
            const std::string currency(AnalyticConsts::AdRevenueCurrency);
            if (Services().Get<FirebaseProvider>().IsDependenciesAvailable())
            {
                const AnalyticsMap parameters{{"ad_platform", "AppLovin"}, {"ad_source", networkName},
                                              {"ad_unit_name", adUnitId},  {"ad_format", adFormat},
                                              {"value", revenue},          {"currency", currency}};
                std::string line = "TrackAdRevenue";
                for (const auto& [key, value] : parameters)
                    line += Format("\n {0} - {1}", key, value.Text());
                Dbg::Log(Consts::AdsTag, line);
                TrackFirebaseEvent("apd_ad_impression", parameters);
                TrackFirebaseEvent("ad_impression", parameters);
            }
            Services().Get<IAttribution>().LogAdRevenue(
                {networkName, MediationNetworkCode, currency, revenue}, {{"ad_source", networkName},
                                                                         {"ad_unit_name", adUnitId},
                                                                         {"ad_format", adFormat},
                                                                         {"value", NumberText(revenue)},
                                                                         {"currency", currency}});
        });
}

void AppAnalytics::TrackRevenueEvent(double revenueValue)
{
    Guard(
        [&]
        {
            auto& settings = Services().Get<AnalyticsPlayerSettings>();
            const double before = settings.RevenueTotal;
            settings.RevenueTotal = before + revenueValue;
            const double after = settings.RevenueTotal;
            for (const RevenueEventsConfig& threshold :
                 Services().Get<AnalyticEventsRemoteConfig>().GetConfigData().RevenueEvents)
                if (before < threshold.Revenue && after > threshold.Revenue)
                    TrackEvent(threshold.Event);
        });
}

void AppAnalytics::TrackAdWaterfallResponse(const std::string& adType, int64_t latencyMillis, bool success)
{
    if (!success)
        TrackEvent(Format("ad_waterfall_{0}_failed", ToLower(adType)), {{"latency", latencyMillis}});
    UpdateWaterfallLatencyCache(adType, latencyMillis);
}

void AppAnalytics::UpdateWaterfallLatencyCache(const std::string& adType, int64_t latencyMillis)
{
    if (!adType.empty())
        _lastWaterfallLatency[adType] = latencyMillis;
}

void AppAnalytics::TrackAdPlaceholderFinish(const std::string& adType, bool isAuto)
{
    TrackEvent("placeholder_finish", {{"ads_type", adType}, {"finish_type", isAuto ? "auto" : "manual"}});
}

void AppAnalytics::TrackGDPRConsentProperty(TypeConsentStatus status)
{
    TrackProperty("gdpr_consent", EnumName(status));
}

void AppAnalytics::TrackApplovinSetConsentProperty(StatusConsentAccept status)
{
    TrackProperty("applovin_set_consent", ConsentAcceptName(status));
}

void AppAnalytics::TrackAdInitialized(AnalyticsMap parameters)
{
    TrackEvent("ad_initialized", std::move(parameters));
}

void AppAnalytics::TrackAdValidated(AnalyticsMap parameters)
{
    TrackEvent("ad_validated", std::move(parameters));
}

void AppAnalytics::TrackLastCreativeInfo(AnalyticsMap parameters)
{
    TrackEvent("last_creative_info", std::move(parameters));
}

int64_t AppAnalytics::WaterfallLatency(const std::string& adType) const
{
    const auto found = _lastWaterfallLatency.find(adType);
    return found == _lastWaterfallLatency.end() ? -1 : found->second;
}
