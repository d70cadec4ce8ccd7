#pragma once

#include "ads/events/AdvertisingEventBus.h"
#include "ads/quality/AdEventRecorder.h"
#include "ads/quality/FirebaseTracker.h"

// Passes the events of the ad library to the recorder of their format. Starts listening when the first recorder is
// registered.
class AdEventBusRouter : public Object
{
public:
    AdEventBusRouter(IAdEventStream& eventBus, FirebaseTracker& formatTracker, AdAnalyticsEventService& analytics);

    // Replaces an earlier recorder of the same format.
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
