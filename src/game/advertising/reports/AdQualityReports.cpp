#include "game/advertising/reports/AdQualityReports.h"

#include "kit/application/FirebaseProvider.h"
#include "services/ads/MediationSdk.h"

AdQualityReports::AdQualityReports(
    Bi::IBiAnalytics& bi, IAppMetrics& metrics, FirebaseProvider& firebase, ICrashReporter& crashReporter,
    const ILastCrashes* crashes, IMediationSdk& sdk, DeviceAudio& audio, AudioSession* session)
    : _firebase(firebase),
      _crashReporter(crashReporter),
      _crashes(crashes),
      _audioTracker(std::make_unique<AdAudioTracker>(audio, session, [&sdk] { return sdk.IsMuted(); })),
      _biSink(bi),
      _metricsSink(metrics)
{
}

void AdQualityReports::Start(AdWorld& world, IAdController& controller, IAdBlocker* blocker)
{
    _quality = std::make_unique<AdQuality>(AdQualityParts{
        .World = world,
        .Controller = controller,
        .CloudState = *this,
        .CrashReporter = _crashReporter,
        .SendEventProviders = {&_sinks},
        .AdBlocker = blocker,
        .Crashes = _crashes,
        .AudioTracker = std::move(_audioTracker)});
    _sinks.OnAnalitycsInitialized(true);
}

bool AdQualityReports::IsInitialized() const
{
    return _firebase.IsInitialized();
}

Event<>& AdQualityReports::Initialized()
{
    return _firebase.Initialized;
}
