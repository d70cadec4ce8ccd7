#include "ads/quality/AdQuality.h"

#include "ads/AdController.h"
#include "ads/kernel/AdWorld.h"

namespace
{
bool HasAdFormat(IAdController& controller, AdFormat format)
{
    try
    {
        controller.GetProvider<IAdProvider>(format);
        return true;
    }
    catch (const std::exception&)
    {
        return false;
    }
}
}

AdQuality::AdQuality(AdQualityParts parts)
    : _audio(parts.AudioTracker ? std::move(parts.AudioTracker) : std::make_unique<NullAdAudioTracker>()),
      _dataService(
          parts.DataService ? std::move(parts.DataService)
                            : std::make_unique<PrefsAdLifecycleDataService>(parts.World.Prefs)),
      _events(parts.World.Time),
      _watcher(parts.World.Time),
      _formatTracker(parts.CloudState, parts.CrashReporter),
      _router(parts.Controller.EventBus(), _formatTracker, _events)
{
    _events.Providers = std::move(parts.SendEventProviders);
    for (const AdFormat format : {AdFormat::Banner, AdFormat::Inter, AdFormat::Reward})
        if (HasAdFormat(parts.Controller, format))
            AddRecorder(format, parts.World);

    std::vector<const AdEventRecorder*> recorders;
    for (const auto& recorder : _recorders)
        recorders.push_back(recorder.get());
    if (parts.AdBlocker)
        parts.AdBlocker->AddCallbacksExternalHandler(_blockerHandler.emplace(_events, recorders));

    _audio->Initialize();
    for (const auto& recorder : _recorders)
        Guarded("report of the last run's ad", [&] { recorder->Setup(parts.Crashes); });
}

void AdQuality::AddRecorder(AdFormat format, AdWorld& world)
{
    const AdRecorderServices services{_dataService, _events, _watcher, world.Time};
    if (format == AdFormat::Banner)
        _recorders.push_back(std::make_unique<BannerAdEventRecorder>(services, world.LifeCycle));
    else
        _recorders.push_back(std::make_unique<FullscreenAdEventRecorder>(format, services, *_audio));
    _router.Register(*_recorders.back());
}
