#include "game/analytics/providers/BiAnalyticsProvider.h"

#include "base/log/Dbg.h"
#include "base/text/Letters.h"
#include "bi/BiSettings.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/bi/GameStateProperties.h"
#include "game/analytics/providers/UserDeviceAnalytics.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/player/PlayerSettings.h"
#include "services/analytics/Attribution.h"

namespace
{
// Phones truncate longer lines in their logs.
constexpr size_t LogChunkSize = 1000;
}

BiAnalyticsProvider::BiAnalyticsProvider(
    Bi::IBiAnalytics& client, const Bi::BiSettings& biSettings, BiAnalyticsHelper& helper,
    const GameStateProperties& properties, IAttribution& attribution, const UserDeviceAnalytics& device,
    const PlayerSettings& player, const AnalyticsPlayerSettings& settings, const RemoteConfigService& config,
    GlobalEventManager& events)
    : _client(client),
      _biSettings(biSettings),
      _helper(helper),
      _properties(properties),
      _attribution(attribution),
      _device(device),
      _player(player),
      _settings(settings),
      _config(config),
      _events(events)
{
}

void BiAnalyticsProvider::Initialize()
{
    _helper.LastStartedLevelId = _player.TotalLevelId;
    _client.SetLogFunc({this, &BiAnalyticsProvider::LogEvent});
    _client.SetExceptionFunc({this, &BiAnalyticsProvider::OnException});
    // The client for our own server must start even if the attribution service fails.
    std::string attributionId;
    _guard([&] { attributionId = _attribution.AttributionId(); });
    _client.Init(_properties.CreateAll(), attributionId, _geoLocation ? _geoLocation() : Bi::UserGeoLocation());
    _isInitialized = true;

    const std::string pendingId = std::exchange(_pendingAppMetricaDeviceId, {});
    const std::string& deviceId = pendingId.empty() ? _device.AppmetricaDeviceId : pendingId;
    if (!deviceId.empty())
        _client.SetAppmetricaId(deviceId);
    OnRemoteDataFetched();
    _events.OnRemoteDataFetched.Add(this, &BiAnalyticsProvider::OnRemoteDataFetched);
}

void BiAnalyticsProvider::TrackValueEvent(const std::string&, double)
{
    throw InvalidState("events with a value are not implemented for our server");
}

void BiAnalyticsProvider::SetAppMetricaDeviceID(const std::string& id)
{
    if (_isInitialized)
        _client.SetAppmetricaId(id);
    else
        _pendingAppMetricaDeviceId = id;
}

void BiAnalyticsProvider::OnRemoteDataFetched()
{
    if (_config.IsCheatPanelEnabled())
        _client.SetConfig(_biSettings.DefaultConfig).SetIsTest(true);
}

void BiAnalyticsProvider::LogEvent(Bi::LogTag tag, const std::string& text) const
{
    if (!Dbg::IsEnabled() || !(_settings.IsLogAnalytics || _config.IsCheatPanelEnabled()))
        return;
    std::string_view rest = text;
    do
    {
        const char* start = rest.data();
        for (size_t count = 0; count < LogChunkSize && !rest.empty(); ++count)
            TakeLetter(rest);
        Dbg::Log("BwkBiLog (" + EnumName(tag) + ")", std::string(start, rest.data()));
    } while (!rest.empty());
}

void BiAnalyticsProvider::OnException(Bi::LogTag, const std::exception_ptr& error)
{
    _guard.Log(error);
}
