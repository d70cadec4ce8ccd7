#include "ads/quality/AdLifecycleDataModel.h"

#include "base/json/Archive.h"
#include "engine/frame/Clocks.h"

const AdPlacementEventPayload* AdLifecycleDataModel::LatestPlacement() const
{
    if (Finished)
        return &*Finished;
    if (RevenuePaid)
        return &*RevenuePaid;
    return Started ? &*Started : nullptr;
}

const AdMonetizedEventPayload* AdLifecycleDataModel::LatestMonetized() const
{
    if (const AdPlacementEventPayload* payload = LatestPlacement())
        return payload;
    return Loaded ? &*Loaded : nullptr;
}

const AdEventPayload* AdLifecycleDataModel::Latest() const
{
    if (const AdMonetizedEventPayload* payload = LatestMonetized())
        return payload;
    return Requested ? &*Requested : nullptr;
}

AdFormat AdLifecycleDataModel::Type() const
{
    return Latest() ? Latest()->AdType : AdFormat::Unknown;
}

std::string AdLifecycleDataModel::TrackingId() const
{
    return Latest() ? Latest()->TrackingId : "";
}

std::string AdLifecycleDataModel::AdUnit() const
{
    return Latest() ? Latest()->AdUnit : "";
}

void AdLifecycleDataModel::Apply(const AdLoadedPayload& payload, bool isExpired)
{
    Loaded = payload;
    IsExpired = isExpired;
}

void AdLifecycleDataModel::Apply(const AdStartedPayload& payload, DateTime now)
{
    Started = payload;
    DisplayedAt = DisplayedAt.value_or(now);
}

void AdLifecycleDataModel::Apply(const AdFinishedPayload& payload)
{
    Finished = payload;
    IsFinished = true;
}

void AdLifecycleDataModel::Fields(Archive& a)
{
    a("requested", Requested);
    a("loaded", Loaded);
    a("started", Started);
    a("revenue", RevenuePaid);
    a("finished", Finished);
    a("is_expired", IsExpired);
    a("is_finished", IsFinished);
    a("displayed_at", DisplayedAt);
    a("focus_lost_at", FocusLostAt);
    a("audio", Audio);
}

DateTime UtcNowOf(const Clocks& clocks)
{
    return DateTime::FromTicks(clocks.UtcTicks(), DateKind::Utc);
}
