#pragma once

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
    void Construct(
        Advertise& advertise, AdPlaceholderView& placeholder, AppAnalytics& analytics, BiAnalyticsHelper& bi);

    // One that stands in for a video passes all gates: the player has asked for it.
    bool CanShow(InterstitialPlacements placement);
    // Without a result when it cannot be shown.
    Task<std::optional<FullscreenResult>> Show(InterstitialPlacements placement, bool asRewarded);
    // Reports what the last CanShow has found.
    void SendAdAvailable();

private:
    const AdPlacementIntervals& IntervalsIn(const AdvertisingConfig& config) const override;
    void TrackMediaSource();

    Advertise* _advertise = nullptr;
    AdPlaceholderView* _placeholder = nullptr;
    AppAnalytics* _analytics = nullptr;
    BiAnalyticsHelper* _bi = nullptr;
    AdAvailability _availability;
};
