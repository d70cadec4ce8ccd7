#pragma once

#include "ads/quality/AdQuality.h"
#include "ads/quality/BiAnalyticsSendEventProvider.h"
#include "game/analytics/ads/AdEventSinks.h"

class FirebaseProvider;
class IMediationSdk;

// The ad-quality service as the game runs it: its reports go to our own server and to the app metrics.
class AdQualityReports : public Object, private IFirebaseInitializationState
{
public:
    AdQualityReports(
        Bi::IBiAnalytics& bi, IAppMetrics& metrics, FirebaseProvider& firebase, ICrashReporter& crashReporter,
        const ILastCrashes* crashes, IMediationSdk& sdk, DeviceAudio& audio, AudioSession* session);

    // The blocker may be null.
    void Start(AdWorld& world, IAdController& controller, IAdBlocker* blocker);
    AdQuality* Service() const { return _quality.get(); }

private:
    bool IsInitialized() const override;
    Event<>& Initialized() override;

    FirebaseProvider& _firebase;
    ICrashReporter& _crashReporter;
    const ILastCrashes* _crashes;
    std::unique_ptr<IAdAudioTracker> _audioTracker;
    BiAnalyticsSendEventProvider _biSink;
    AppAnalitycsSendEventProvider _metricsSink;
    CachedAnalitycsSendEventProvider _sinks{{&_biSink, &_metricsSink}};
    std::unique_ptr<AdQuality> _quality;
};
