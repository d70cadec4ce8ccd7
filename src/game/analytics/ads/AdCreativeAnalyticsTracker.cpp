#include "game/analytics/ads/AdCreativeAnalyticsTracker.h"

#include "ads/AdFormat.h"
#include "game/advertising/AdsPlayerSettings.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/application/GlobalEventManager.h"

AdCreativeAnalyticsTracker::AdCreativeAnalyticsTracker(
    AdCreativePlayerSettings& settings, AdsPlayerSettings& ads, AppAnalytics& analytics, GlobalEventManager& events)
    : _settings(settings),
      _ads(ads),
      _analytics(analytics)
{
    events.OnAppPause.Add(this, &AdCreativeAnalyticsTracker::StoreAdInfo);
}

void AdCreativeAnalyticsTracker::Initialize()
{
    Guarded("last advertisement", [&] { TrackLastCreativeInfo(); });
}

void AdCreativeAnalyticsTracker::OnAdLoaded(const LoadedAd& ad)
{
    if (!ad.IsSuccess)
        return;
    const auto describe = [&](const char* format)
    {
        return CreativeInfo{
            .AdUnitIdentifier = ad.AdUnit,
            .AdFormat = format,
            .NetworkName = ad.Network,
            .CreativeIdentifier = ad.CreativeId};
    };
    if (ad.Format == AdFormat::Inter)
        _lastLoaded[ad.Format] = describe("INTER");
    else if (ad.Format == AdFormat::Reward)
        _lastLoaded[ad.Format] = describe("REWARDED");
    else if (ad.Format == AdFormat::Banner)
        _settings.LastBannerInfo = describe("BANNER");
}

void AdCreativeAnalyticsTracker::OnAdStarted(AdFormat format, const std::string& placement)
{
    if (!placement.empty() && _lastLoaded.contains(format))
        _lastLoaded.at(format).Placement = placement;
}

void AdCreativeAnalyticsTracker::StoreAdInfo(bool isPaused)
{
    if (!isPaused)
        return _settings.LastCreativeInfo.Set("");
    const AdCreativeType shown = _ads.LastShowCreativeType;
    const AdFormat format = shown == AdCreativeType::Rewarded ? AdFormat::Reward : AdFormat::Inter;
    if (shown != AdCreativeType::None && _lastLoaded.contains(format))
        _settings.LastCreativeInfo = WriteRecord(_lastLoaded.at(format));
}

void AdCreativeAnalyticsTracker::TrackLastCreativeInfo()
{
    const std::string text = _settings.LastCreativeInfo;
    if (_ads.LastShowCreativeType == AdCreativeType::None || text.empty())
        return;
    _ads.LastShowCreativeType = AdCreativeType::None;
    _analytics.TrackLastCreativeInfo(ReadRecord<CreativeInfo>(text).GetParameters());
}
