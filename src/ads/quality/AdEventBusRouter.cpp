#include "ads/quality/AdEventBusRouter.h"

AdEventBusRouter::AdEventBusRouter(
    IAdEventStream& eventBus, FirebaseTracker& formatTracker, AdAnalyticsEventService& analytics)
    : _eventBus(eventBus),
      _formatTracker(formatTracker),
      _analytics(analytics)
{
}

template <class Payload>
void AdEventBusRouter::Route(void (AdEventRecorder::*step)(const Payload&))
{
    _eventBus.SubscribeTo<Payload>(
        this,
        [step](AdEventBusRouter& self, const Payload& payload)
        {
            if (AdEventRecorder* recorder = self.Get(payload.AdType))
                (recorder->*step)(payload);
        });
}

void AdEventBusRouter::Register(AdEventRecorder& recorder)
{
    if (_recorders.empty())
        Subscribe();
    _recorders[recorder.AdType] = &recorder;
}

AdEventRecorder* AdEventBusRouter::Get(AdFormat format) const
{
    const auto recorder = _recorders.find(format);
    return recorder == _recorders.end() ? nullptr : recorder->second;
}

void AdEventBusRouter::Subscribe()
{
    Route(&AdEventRecorder::OnRequested);
    Route(&AdEventRecorder::OnLoaded);
    Route(&AdEventRecorder::OnStarted);
    Route(&AdEventRecorder::OnRevenue);
    Route(&AdEventRecorder::OnFinished);

    // These are separate listeners so that the crash reporter is informed even if a recorder fails.
    _eventBus.SubscribeTo<AdStartedPayload>(
        this, [](AdEventBusRouter& self, const AdStartedPayload& payload)
        { self._formatTracker.TrackFormat(payload.AdType, payload.TrackingId); });
    _eventBus.SubscribeTo<AdFinishedPayload>(
        this, [](AdEventBusRouter& self, const AdFinishedPayload& payload)
        { self._formatTracker.UntrackFormat(payload.AdType); });

    _eventBus.SubscribeTo<AdInitializedPayload>(
        this, [](AdEventBusRouter& self, const AdInitializedPayload& payload)
        { self._analytics.SendAdInitializedEvent(payload); });
    _eventBus.SubscribeTo<AdValidatedPayload>(
        this, [](AdEventBusRouter& self, const AdValidatedPayload& payload)
        { self._analytics.SendAdValidatedEvent(payload); });
}

AdBlockerEventHandler::AdBlockerEventHandler(
    AdAnalyticsEventService& analytics, std::vector<const AdEventRecorder*> recorders)
    : _analytics(analytics),
      _recorders(std::move(recorders))
{
}

void AdBlockerEventHandler::OnAdBlockedEvent(AdBlockedDTO& blocked)
{
    for (const AdEventRecorder* recorder : _recorders)
    {
        const AdEventRecorder::Track track = recorder->GetTrackId(blocked.UnitId);
        if (blocked.UnitId.empty() || track.TrackingId.empty())
            continue;
        blocked.TrackingId = track.TrackingId;
        blocked.StepName = track.Step;
        break;
    }
    _analytics.SendAdBlockedEvent(blocked);
}
