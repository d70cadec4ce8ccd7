#pragma once

#include "ads/quality/AdEventBusRouter.h"

class AdWorld;
class IAdController;

// All that the ad-quality service is wired to. Everything has to outlive it.
struct AdQualityParts
{
    AdWorld& World;
    IAdController& Controller;
    IFirebaseInitializationState& CloudState;
    ICrashReporter& CrashReporter;
    std::vector<IAnalyticsSendEventProvider*> SendEventProviders;

    // What follows may be missing.
    IAdBlocker* AdBlocker = nullptr;
    const ILastCrashes* Crashes = nullptr;
    std::unique_ptr<IAdAudioTracker> AudioTracker;
    // Without one the records lie in the preferences.
    std::unique_ptr<IAdLifecycleDataService> DataService;
};

// Watches every ad from its request to its end and reports on it. Make it before the controller is initialised; the
// reports about shows that the last run did not survive leave at once.
class AdQuality : public Object
{
public:
    explicit AdQuality(AdQualityParts parts);

private:
    void AddRecorder(AdFormat format, AdWorld& world);

    std::unique_ptr<IAdAudioTracker> _audio;
    SafeAdLifecycleDataService _dataService;
    AdAnalyticsEventService _events;
    AdEventWatcher _watcher;
    FirebaseTracker _formatTracker;
    std::vector<std::unique_ptr<AdEventRecorder>> _recorders;
    AdEventBusRouter _router;
    std::optional<AdBlockerEventHandler> _blockerHandler;
};
