#include "app/start/AppBootstrap.h"

#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "engine/frame/Wait.h"
#include "game/advertising/Advertise.h"
#include "game/advertising/AdvertisingRemoteConfigs.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/providers/BiAnalyticsProvider.h"
#include "game/consent/ConsentManager.h"
#include "game/consent/ProviderUserGeoLocation.h"
#include "game/notifications/NotificationPermissionRequester.h"
#include "kit/application/Consts.h"
#include "kit/application/FirebaseProvider.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/player/PlayerSettings.h"
#include "services/device/InternetConnectionInfoService.h"

AppBootstrap::AppBootstrap(
    FirebaseProvider& firebase, RemoteConfigService& config, ConsentManager& consent, Advertise& advertise,
    InternetConnectionInfoService& connection, INotificationPermissionRequester& permission, AppAnalytics& analytics,
    PlayerSettings& player, AdvertisingInitTimeoutRemoteConfig& advertisingTimeout, AdMediationRemoteConfig& mediation,
    BiAnalyticsProvider& biProvider, const IProviderUserGeoLocation& location)
    : _firebase(firebase),
      _config(config),
      _consent(consent),
      _advertise(advertise),
      _connection(connection),
      _permission(permission),
      _analytics(analytics),
      _player(player),
      _advertisingTimeout(advertisingTimeout),
      _mediation(mediation),
      _biProvider(biProvider),
      _location(location)
{
}

Task<> AppBootstrap::Start(CancelToken token)
{
    if (_connection.IsConnected())
        co_await Attempt(_consent.Request().With(token));
    co_await Attempt(InitializeFirebaseAsync(token));
    co_await Wait::NextFrame(token);
    Guarded("start of analytics", [this] { InitializeAnalytics(); });
    co_await Wait::NextFrame(token);
    co_await Wait::Until([this] { return _config.IsDefaultConfigsLoaded(); }, token);
}

Task<> AppBootstrap::Attempt(Task<> step)
{
    try
    {
        co_await step;
    }
    catch (const TaskCancelled&)
    {
        throw;
    }
    catch (...)
    {
        Dbg::LogException(std::current_exception());
    }
}

// A cloud that cannot be used does not hold up the start.
Task<> AppBootstrap::InitializeFirebaseAsync(CancelToken token)
{
    _firebase.CheckAndFixDependencies();
    co_await _firebase.WaitUntilInitializedAsync().With(token);
}

void AppBootstrap::InitializeAnalytics()
{
    _biProvider.SetGeoLocationProvider(
        [this]
        {
            const ModelUserGeoLocation& place = _location.UserGeoLocation();
            return Bi::UserGeoLocation{place.CountryCode, place.Region};
        });
    _analytics.Initialize();
}

Task<> AppBootstrap::InitAdvertising(CancelToken token)
{
    co_await Wait::Until([this] { return _config.IsDefaultConfigsLoaded(); }, token);
    CancelSource limit(token);
    // Cancels the time limit as soon as this function ends.
    const std::shared_ptr<void> release(nullptr, [limit](void*) mutable { limit.Cancel(); });
    CancelAfter(limit, _advertisingTimeout.GetConfigData().TimeOutSec);
    bool isFetched = false;
    try
    {
        co_await Wait::Until([this] { return _config.IsRemoteDataFetched(); }, limit.Token());
        isFetched = true;
    }
    catch (const TaskCancelled&)
    {
        if (token.IsCancelled())
            co_return;
        Dbg::LogWarning(Consts::RCTag, "Remote config load timed out. Using defaults.");
    }
    const auto& version = _mediation.Version();
    _analytics.TrackAdMediationConfigStateEvent(isFetched, version ? version->ToString() : "");
    co_await _advertise.Setup();
}

Task<> AppBootstrap::RequestNotificationPermission()
{
    if (_player.ApplicationOpensCount >= 1)
        co_await Attempt(_permission.RequestPermission());
}
