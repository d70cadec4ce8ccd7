#pragma once

#include "bi/IBiAnalytics.h"
#include "game/analytics/providers/IAnalyticsProvider.h"
#include "game/analytics/ReportGuard.h"

class AnalyticsPlayerSettings;
class BiAnalyticsHelper;
class GameStateProperties;
class GlobalEventManager;
class IAttribution;
class PlayerSettings;
class RemoteConfigService;
class UserDeviceAnalytics;

namespace Bi
{
class BiSettings;
}

// Starts the client of our own server. It takes no reports: those for that server go through BiAnalyticsHelper.
class BiAnalyticsProvider final : public Object, public SilentAnalyticsProvider
{
public:
    BiAnalyticsProvider(
        Bi::IBiAnalytics& client, const Bi::BiSettings& biSettings, BiAnalyticsHelper& helper,
        const GameStateProperties& properties, IAttribution& attribution, const UserDeviceAnalytics& device,
        const PlayerSettings& player, const AnalyticsPlayerSettings& settings, const RemoteConfigService& config,
        GlobalEventManager& events);

    TypeId Class() const override { return TypeIdOf<BiAnalyticsProvider>(); }
    void Initialize() override;
    // Throws, because our server has no such events.
    void TrackValueEvent(const std::string& eventName, double value) override;

    bool IsInitialized() const { return _isInitialized; }
    // Null before Initialize.
    Bi::BiEvents* Events() { return _client.Events(); }

    // The provider is asked at the start for the player's location. Without one, the location stays unknown.
    void SetGeoLocationProvider(std::function<Bi::UserGeoLocation()> provider) { _geoLocation = std::move(provider); }
    // An id that arrives before the start is kept until then.
    void SetAppMetricaDeviceID(const std::string& id);

private:
    // The records of developers are marked as tests.
    void OnRemoteDataFetched();
    void LogEvent(Bi::LogTag tag, const std::string& text) const;
    void OnException(Bi::LogTag tag, const std::exception_ptr& error);

    Bi::IBiAnalytics& _client;
    const Bi::BiSettings& _biSettings;
    BiAnalyticsHelper& _helper;
    const GameStateProperties& _properties;
    IAttribution& _attribution;
    const UserDeviceAnalytics& _device;
    const PlayerSettings& _player;
    const AnalyticsPlayerSettings& _settings;
    const RemoteConfigService& _config;
    GlobalEventManager& _events;

    std::function<Bi::UserGeoLocation()> _geoLocation;
    ReportGuard _guard{"client of our server"};
    std::string _pendingAppMetricaDeviceId;
    bool _isInitialized = false;
};
