#pragma once

#include "ads/events/AdPayloads.h"
#include "ads/quality/AdAudioTracker.h"
#include "base/dates/DateTime.h"

enum class AdLifecyclePhase
{
    None = 0,
    Requested = 1,
    Loaded = 2,
    Displayed = 3,
};

// One ad from its request to the end of its show, as the ad library has reported it so far. Dates are in UTC.
struct AdLifecycleDataModel
{
    std::optional<AdRequestedPayload> Requested;
    std::optional<AdLoadedPayload> Loaded;
    std::optional<AdStartedPayload> Started;
    std::optional<AdRevenuePayload> RevenuePaid;
    std::optional<AdFinishedPayload> Finished;
    // True if the ad was loaded again before it was shown.
    bool IsExpired = false;
    bool IsFinished = false;
    std::optional<DateTime> DisplayedAt;
    std::optional<DateTime> FocusLostAt;
    std::optional<AdAudioInfo> Audio;

    // These two are not stored.
    AdLifecyclePhase Phase = AdLifecyclePhase::None;
    std::string CrashesId;

    // The newest payload of its kind, or null.
    const AdEventPayload* Latest() const;
    const AdMonetizedEventPayload* LatestMonetized() const;
    const AdPlacementEventPayload* LatestPlacement() const;
    // Taken from the newest payload; unknown or empty if there is none.
    AdFormat Type() const;
    std::string TrackingId() const;
    std::string AdUnit() const;

    void Apply(const AdLoadedPayload& payload, bool isExpired);
    // Only the first display and the first loss of focus are recorded; later ones do not replace them.
    void Apply(const AdStartedPayload& payload, DateTime now);
    void Apply(const AdFinishedPayload& payload);
    void MarkFocusLost(DateTime now) { FocusLostAt = FocusLostAt.value_or(now); }
    void ClearFocusLost() { FocusLostAt.reset(); }

    void Fields(Archive& a);
};

class Clocks;

DateTime UtcNowOf(const Clocks& clocks);
