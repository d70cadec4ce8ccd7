#pragma once

#include "base/container/Container.h"
#include "base/tasks/Task.h"

class AnalyticsPlayerSettings;
class AppAnalytics;
class FirebaseProvider;
class IAppMetrics;
class ICrashReporter;
class RemoteConfigService;
struct StartupParams;

// Passes the app metrics' id of this device to the other services, so that all their records can be matched.
class UserDeviceAnalytics : public Object, public IInitializable
{
public:
    static constexpr const char* AnalyticsDeviceID = "am_device_id";

    UserDeviceAnalytics(
        IAppMetrics& metrics, ICrashReporter& crashes, AppAnalytics& analytics, const FirebaseProvider& firebase,
        RemoteConfigService& config, AnalyticsPlayerSettings& settings);

    void Initialize() override;

    // Empty until it is known.
    std::string AppmetricaDeviceId;

private:
    Task<> RequestDeviceId();
    void OnDeviceStartupParamsComplete(const StartupParams& result);

    IAppMetrics& _metrics;
    ICrashReporter& _crashes;
    AppAnalytics& _analytics;
    const FirebaseProvider& _firebase;
    RemoteConfigService& _config;
    AnalyticsPlayerSettings& _settings;
};
