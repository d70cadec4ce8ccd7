#pragma once

#include "base/container/Service.h"
#include "base/tasks/Task.h"
#include "game/advertising/AdPlacements.h"
#include "game/advertising/formats/AdControllerBase.h"
#include "game/advertising/formats/FullscreenResult.h"

class AdPlaceholderView;
class Advertise;
class AppAnalytics;
class BiAnalyticsHelper;

// The full-screen advertisement between two levels, which can also replace a video.
class AdInterstitialController : public AdControllerBase
{
public:
    using AdControllerBase::AdControllerBase;

    // An interstitial that replaces a video ignores level, pauses and "no ads", because the player asked for it.
    bool CanShow(InterstitialPlacements placement);
    // The result is empty when no interstitial can be shown.
    Task<std::optional<FullscreenResult>> Show(InterstitialPlacements placement, bool asRewarded);
    // Reports what the last CanShow has found.
    void SendAdAvailable();

private:
    const AdPlacementIntervals& IntervalsIn(const AdvertisingConfig& config) const override;
    void TrackMediaSource();

    Service<Advertise> _advertise;
    Service<AdPlaceholderView> _placeholder;
    Service<AppAnalytics> _analytics;
    Service<BiAnalyticsHelper> _bi;
    AdAvailability _availability;
};
