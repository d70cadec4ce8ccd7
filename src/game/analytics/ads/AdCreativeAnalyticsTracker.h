#pragma once

#include "base/container/Container.h"
#include "game/analytics/ads/CreativeInfo.h"

#include <map>

enum class AdFormat : int;

class AdsPlayerSettings;
class AppAnalytics;
class GlobalEventManager;

// The result of loading an advertisement. Unknown values are empty.
struct LoadedAd
{
    AdFormat Format{};
    bool IsSuccess = false;
    std::string AdUnit;
    std::string Network;
    std::string CreativeId;
};

// Remembers which advertisement covers the game when it goes to the background. If the game does not come back from
// there, the next start reports that advertisement.
class AdCreativeAnalyticsTracker : public Object, public IInitializable
{
public:
    AdCreativeAnalyticsTracker(
        AdCreativePlayerSettings& settings, AdsPlayerSettings& ads, AppAnalytics& analytics,
        GlobalEventManager& events);

    void Initialize() override;

    void OnAdLoaded(const LoadedAd& ad);
    void OnAdStarted(AdFormat format, const std::string& placement);

private:
    void StoreAdInfo(bool isPaused);
    void TrackLastCreativeInfo();

    AdCreativePlayerSettings& _settings;
    AdsPlayerSettings& _ads;
    AppAnalytics& _analytics;
    // The last rewarded video and the last interstitial.
    std::map<AdFormat, CreativeInfo> _lastLoaded;
};
