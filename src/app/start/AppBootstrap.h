#pragma once

#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"

class AdMediationRemoteConfig;
class Advertise;
class AdvertisingInitTimeoutRemoteConfig;
class AppAnalytics;
class BiAnalyticsProvider;
class ConsentManager;
class FirebaseProvider;
class INotificationPermissionRequester;
class IProviderUserGeoLocation;
class InternetConnectionInfoService;
class PlayerSettings;
class RemoteConfigService;

// Starts the services while the splash is shown. The splash decides when each part runs.
class AppBootstrap : public Object
{
public:
    AppBootstrap(
        FirebaseProvider& firebase, RemoteConfigService& config, ConsentManager& consent, Advertise& advertise,
        InternetConnectionInfoService& connection, INotificationPermissionRequester& permission,
        AppAnalytics& analytics, PlayerSettings& player, AdvertisingInitTimeoutRemoteConfig& advertisingTimeout,
        AdMediationRemoteConfig& mediation, BiAnalyticsProvider& ownReports, const IProviderUserGeoLocation& location);

    // Consent, cloud, analytics, built-in settings. A step that fails does not keep the others from running.
    Task<> Start(CancelToken token);
    // Waits for newer settings, but not for long.
    Task<> InitAdvertising(CancelToken token);
    // Not on the very first launch.
    Task<> RequestNotificationPermission();

private:
    Task<> InitializeFirebaseAsync(CancelToken token);
    void InitializeAnalytics();
    // Waits for a step of the start; its error is logged.
    Task<> Attempt(Task<> step);

    FirebaseProvider& _firebase;
    RemoteConfigService& _config;
    ConsentManager& _consent;
    Advertise& _advertise;
    InternetConnectionInfoService& _connection;
    INotificationPermissionRequester& _permission;
    AppAnalytics& _analytics;
    PlayerSettings& _player;
    AdvertisingInitTimeoutRemoteConfig& _advertisingTimeout;
    AdMediationRemoteConfig& _mediation;
    BiAnalyticsProvider& _ownReports;
    const IProviderUserGeoLocation& _location;
};
