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

// The card between two levels.
class AdInterstitialController : public AdControllerBase
{
public:
    using AdControllerBase::AdControllerBase;

    // One that stands in for a video passes all gates: the player has asked for it.
    bool CanShow(InterstitialPlacements placement);
    // Without a result when it cannot be shown.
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
