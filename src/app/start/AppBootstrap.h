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
        AdMediationRemoteConfig& mediation, BiAnalyticsProvider& biProvider, const IProviderUserGeoLocation& location);

    // Starts consent, cloud and analytics, in this order, then waits for the built-in settings. If one fails to start,
    // the others still do.
    Task<> Start(CancelToken token);
    // First waits for the remote configuration, but only for a limited time.
    Task<> InitAdvertising(CancelToken token);
    // Does nothing at the very first launch.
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
    BiAnalyticsProvider& _biProvider;
    const IProviderUserGeoLocation& _location;
};
