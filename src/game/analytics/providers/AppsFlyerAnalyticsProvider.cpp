#include "game/analytics/providers/AppsFlyerAnalyticsProvider.h"

#include "engine/frame/Wait.h"
#include "game/analytics/AnalyticEventsRemoteConfig.h"
#include "game/analytics/attribution/AppsFlyerUninstall.h"
#include "game/analytics/attribution/ConversionDataTracker.h"
#include "game/analytics/attribution/ConversionDataUserProperty.h"
#include "kit/application/FirebaseProvider.h"
#include "kit/config/RemoteConfigService.h"
#include "services/device/BuildSettings.h"

AppsFlyerAnalyticsProvider::AppsFlyerAnalyticsProvider(
    IAttribution& attribution, AppsFlyerListener& listener, ConversionDataUserProperty& userProperty,
    AppsFlyerUninstall& uninstall, const FirebaseProvider& firebase, const RemoteConfigService& config,
    AnalyticEventsRemoteConfig& eventsConfig, const BuildSettings& settings)
    : _attribution(attribution),
      _listener(listener),
      _userProperty(userProperty),
      _uninstall(uninstall),
      _firebase(firebase),
      _config(config),
      _eventsConfig(eventsConfig),
      _settings(settings)
{
}

void AppsFlyerAnalyticsProvider::Initialize()
{
    const bool isDebug = _config.IsCheatPanelEnabled();
    _userProperty.SendFirstInit();
    _attribution.Init(_settings.AttributionKey, _listener);
    _attribution.SetHost("", _settings.AttributionHost);
    _attribution.EnableTcfDataCollection(true);
    _attribution.Start();
    _attribution.SetIsDebug(isDebug);
    AnnounceId();
    FollowPermittedEvents();
}

void AppsFlyerAnalyticsProvider::TrackEvent(const std::string& eventName)
{
    TrackEvent(eventName, {{"", ""}});
}

void AppsFlyerAnalyticsProvider::TrackEvent(const std::string& eventName, const std::string& parameterName, int value)
{
    TrackEvent(eventName, {{parameterName, value}});
}

void AppsFlyerAnalyticsProvider::TrackEvent(const std::string& eventName, const std::string& parameterName, float value)
{
    TrackEvent(eventName, {{parameterName, value}});
}

void AppsFlyerAnalyticsProvider::TrackEvent(
    const std::string& eventName, const std::string& parameterName, const std::string& value)
{
    TrackEvent(eventName, {{parameterName, value}});
}

void AppsFlyerAnalyticsProvider::TrackEvent(const std::string& eventName, const AnalyticsMap& parameters)
{
    if (!IsEventAvailable(eventName))
        return;
    AttributionValues values;
    for (const auto& [key, value] : parameters)
        values.Set(key, value.Text());
    _attribution.SendEvent(eventName, values);
}

void AppsFlyerAnalyticsProvider::TrackValueEvent(const std::string& eventName, double value)
{
    TrackEvent(eventName, {{"ValueParameter", value}});
}

bool AppsFlyerAnalyticsProvider::IsEventAvailable(const std::string& eventName) const
{
    const auto isName = [&](const std::string& name) { return eventName == name; };
    const auto isPrefix = [&](const std::string& prefix) { return eventName.starts_with(prefix); };
    return !eventName.empty() && (std::ranges::any_of(_permittedEventsList, isName) ||
                                  std::ranges::any_of(_permittedMultiEventsList, isPrefix));
}

void AppsFlyerAnalyticsProvider::UpdatePermittedEventsList(
    const AnalitycEventsConfig& config, const std::optional<JsonConfigVersion>& version)
{
    if (_currentConfigVersion && _currentConfigVersion >= version)
        return;
    _permittedEventsList = config.AppsFlyerPermittedEventsList;
    _permittedMultiEventsList = config.AppsFlyerMultiEventsList;
    _currentConfigVersion = version;
}

Task<> AppsFlyerAnalyticsProvider::AnnounceId()
{
    if (!co_await _firebase.WaitUntilInitializedAsync())
        co_return;
    OnAppsFlyerIdRequested(_attribution.AttributionId());
    _uninstall.Run();
}

Task<> AppsFlyerAnalyticsProvider::FollowPermittedEvents()
{
    co_await Wait::Until([this] { return _config.IsRemoteDataFetched(); });
    _eventsConfig.SubscribeAndApply(this, &AppsFlyerAnalyticsProvider::UpdatePermittedEventsList);
}
