#pragma once

#include "ads/quality/AdEventBusRouter.h"

class AdWorld;
class IAdController;

// Everything that the ad-quality service needs. What is passed by reference or pointer must outlive the service.
struct AdQualityParts
{
    AdWorld& World;
    IAdController& Controller;
    IFirebaseInitializationState& CloudState;
    ICrashReporter& CrashReporter;
    std::vector<IAnalyticsSendEventProvider*> SendEventProviders;

    // The following members may be null.
    IAdBlocker* AdBlocker = nullptr;
    const ILastCrashes* Crashes = nullptr;
    std::unique_ptr<IAdAudioTracker> AudioTracker;
    // If null, the records are kept in the preferences.
    std::unique_ptr<IAdLifecycleDataService> DataService;
};

// Watches every ad from its request to its end and reports on it. Create it before the controller is initialised. If
// the last run ended during a show, the constructor reports that immediately.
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
