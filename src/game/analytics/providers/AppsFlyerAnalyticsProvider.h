#pragma once

#include "base/events/Event.h"
#include "base/tasks/Task.h"
#include "game/analytics/providers/IAnalyticsProvider.h"
#include "kit/config/documents/JsonConfigVersion.h"

class AnalyticEventsRemoteConfig;
class AppsFlyerListener;
class AppsFlyerUninstall;
class BuildSettings;
class ConversionDataUserProperty;
class FirebaseProvider;
class IAttribution;
class RemoteConfigService;
struct AnalitycEventsConfig;

// The attribution service gets only the events that the remote configuration permits, and none before that was fetched.
class AppsFlyerAnalyticsProvider final : public Object, public SilentAnalyticsProvider
{
public:
    AppsFlyerAnalyticsProvider(
        IAttribution& attribution, AppsFlyerListener& listener, ConversionDataUserProperty& userProperty,
        AppsFlyerUninstall& uninstall, const FirebaseProvider& firebase, const RemoteConfigService& config,
        AnalyticEventsRemoteConfig& eventsConfig, const BuildSettings& settings);

    TypeId Class() const override { return TypeIdOf<AppsFlyerAnalyticsProvider>(); }
    void Initialize() override;

    void TrackEvent(const std::string& eventName) override;
    void TrackEvent(const std::string& eventName, const std::string& parameterName, int value) override;
    void TrackEvent(const std::string& eventName, const std::string& parameterName, float value) override;
    void TrackEvent(const std::string& eventName, const std::string& parameterName, const std::string& value) override;
    void TrackEvent(const std::string& eventName, const AnalyticsMap& parameters) override;
    void TrackValueEvent(const std::string& eventName, double value) override;

    bool IsEventAvailable(const std::string& eventName) const;
    // Only a newer document replaces the lists.
    void UpdatePermittedEventsList(const AnalitycEventsConfig& config, const std::optional<JsonConfigVersion>& version);

    // Raised once with the attribution id, as soon as the cloud is available.
    Event<std::string> OnAppsFlyerIdRequested;

private:
    Task<> AnnounceId();
    Task<> FollowPermittedEvents();

    IAttribution& _attribution;
    AppsFlyerListener& _listener;
    ConversionDataUserProperty& _userProperty;
    AppsFlyerUninstall& _uninstall;
    const FirebaseProvider& _firebase;
    const RemoteConfigService& _config;
    AnalyticEventsRemoteConfig& _eventsConfig;
    const BuildSettings& _settings;

    std::vector<std::string> _permittedEventsList;
    std::vector<std::string> _permittedMultiEventsList;
    std::optional<JsonConfigVersion> _currentConfigVersion;
};
