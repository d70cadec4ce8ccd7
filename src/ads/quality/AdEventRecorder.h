#pragma once

#include "ads/quality/AdAnalyticsEventService.h"
#include "ads/quality/AdEventWatcher.h"
#include "ads/quality/AdLifecycleDataService.h"
#include "engine/frame/AppLifeCycleController.h"

// What the game's crash handler found when the game started.
class ILastCrashes
{
public:
    virtual ~ILastCrashes() = default;

    virtual bool HadCrashesThisLaunch() const = 0;
    virtual std::string GetLastCrashesId() const = 0;
};

struct AdRecorderServices
{
    IAdLifecycleDataService& DataService;
    AdAnalyticsEventService& EventProvider;
    AdEventWatcher& EventWatcher;
    const Clocks& Time;
};

// Follows each ad of one format from its request to its end, reports its steps, and stores the one on the screen.
class AdEventRecorder : public Object
{
public:
    struct Track
    {
        std::string TrackingId;
        // "load", "ready" or "show".
        std::string Step;
    };

    AdEventRecorder(AdFormat format, AdRecorderServices services) : AdType(format), _services(services) {}

    const AdFormat AdType;

    // If an ad was on the screen when the last run ended, reports it. Null means that nothing has crashed.
    void Setup(const ILastCrashes* crashes);
    // Both members are empty if the ad unit is unknown.
    Track GetTrackId(const std::string& adUnit) const;

    void OnRequested(const AdRequestedPayload& payload);
    void OnLoaded(const AdLoadedPayload& payload);
    void OnStarted(const AdStartedPayload& payload);
    void OnRevenue(const AdRevenuePayload& payload);
    void OnFinished(const AdFinishedPayload& payload);
    void Clear(const std::string& adUnit);

protected:
    virtual bool MarkExpiredOnReload() const { return false; }
    virtual bool SendLoadFunnelEvents() const { return true; }
    virtual bool SendStartedEvent() const { return false; }

    virtual void OnShowStarted(AdLifecycleDataModel&) {}
    virtual void OnShowFinished(AdLifecycleDataModel&) {}
    virtual void OnShowSucceeded(const AdFinishedPayload&, AdLifecycleDataModel&) {}

    AdRecorderServices _services;
    // By ad unit.
    std::map<std::string, AdLifecycleDataModel> _models;
};

// Interstitials and videos: every step is reported, and the sound is watched while they run.
class FullscreenAdEventRecorder : public AdEventRecorder
{
public:
    FullscreenAdEventRecorder(AdFormat format, AdRecorderServices services, IAdAudioTracker& audio);

private:
    bool MarkExpiredOnReload() const override { return true; }
    bool SendStartedEvent() const override { return true; }
    void OnShowStarted(AdLifecycleDataModel& model) override;
    void OnShowFinished(AdLifecycleDataModel& model) override;
    void OnCategoryChanged(const AdAudioInfo& info);

    IAdAudioTracker& _audio;
    // The unit whose sound is watched.
    std::optional<std::string> _audioUnit;
};

// Banners are too frequent to report their loads and starts. Also detects one that takes the player out of the game.
class BannerAdEventRecorder : public AdEventRecorder, public ILifeCycleSubscriber
{
public:
    // If the game loses focus within this many seconds after a banner appeared, the banner is held to be the cause.
    static constexpr double TimeDetectAutoRedirect = 2;

    BannerAdEventRecorder(AdRecorderServices services, AppLifeCycleController& lifeCycle);
    ~BannerAdEventRecorder() override { _lifeCycle.RemoveLifeCycleItem(*this); }

    void OnAppFocus(bool hasFocus) override;
    void OnAppPause(bool isPaused) override { OnAppFocus(!isPaused); }
    void OnAppQuit() override {}

private:
    bool SendLoadFunnelEvents() const override { return false; }
    void OnShowSucceeded(const AdFinishedPayload& payload, AdLifecycleDataModel& model) override;
    bool IsAutoRedirect(const AdLifecycleDataModel& model);

    AppLifeCycleController& _lifeCycle;
};
