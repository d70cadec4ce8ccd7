#pragma once

#include "ads/events/AdvertisingEventBus.h"
#include "ads/quality/AdEventRecorder.h"
#include "ads/quality/FirebaseTracker.h"

// Hands what the ad library raises to the recorder of its format. It listens from its first recorder on.
class AdEventBusRouter : public Object
{
public:
    AdEventBusRouter(IAdEventStream& eventBus, FirebaseTracker& formatTracker, AdAnalyticsEventService& analytics);

    // Takes the place of an earlier one of that format.
    void Register(AdEventRecorder& recorder);
    // Null when the format has none.
    AdEventRecorder* Get(AdFormat format) const;

private:
    template <class Payload>
    void Route(void (AdEventRecorder::*step)(const Payload&));
    void Subscribe();

    IAdEventStream& _eventBus;
    FirebaseTracker& _formatTracker;
    AdAnalyticsEventService& _analytics;
    std::map<AdFormat, AdEventRecorder*> _recorders;
};

// Reports a blocked ad with its tracking id and the step that it had come to.
class AdBlockerEventHandler : public Object, public IBlockerCallbacksExternalHandler
{
public:
    AdBlockerEventHandler(AdAnalyticsEventService& analytics, std::vector<const AdEventRecorder*> recorders);

    void OnAdBlockedEvent(AdBlockedDTO& blocked) override;

private:
    AdAnalyticsEventService& _analytics;
    std::vector<const AdEventRecorder*> _recorders;
};
