#include "game/analytics/providers/UserDeviceAnalytics.h"

#include "base/log/Dbg.h"
#include "engine/frame/Wait.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/providers/BiAnalyticsProvider.h"
#include "kit/application/FirebaseProvider.h"
#include "kit/config/RemoteConfigService.h"
#include "services/analytics/AppMetrics.h"
#include "services/analytics/CloudAnalytics.h"

UserDeviceAnalytics::UserDeviceAnalytics(
    IAppMetrics& metrics, ICrashReporter& crashes, AppAnalytics& analytics, const FirebaseProvider& firebase,
    RemoteConfigService& config, AnalyticsPlayerSettings& settings)
    : _metrics(metrics),
      _crashes(crashes),
      _analytics(analytics),
      _firebase(firebase),
      _config(config),
      _settings(settings)
{
}

void UserDeviceAnalytics::Initialize()
{
    RequestDeviceId();
}

Task<> UserDeviceAnalytics::RequestDeviceId()
{
    co_await Wait::NextFrame();
    const std::vector<std::string> identifiers{"appmetrica_device_id_hash"};
    OnDeviceStartupParamsComplete(co_await _metrics.RequestStartupParams(identifiers));
}

void UserDeviceAnalytics::OnDeviceStartupParamsComplete(const StartupParams& result)
{
    if (!result.ErrorReason.empty())
        return Dbg::LogError(result.ErrorReason);
    AppmetricaDeviceId = result.DeviceIdHash;
    _analytics.TrackProperty(AnalyticsDeviceID, AppmetricaDeviceId);
    if (BiAnalyticsProvider* bi = _analytics.GetBiAnalytics())
        bi->SetAppMetricaDeviceID(AppmetricaDeviceId);
    if (_firebase.IsDependenciesAvailable())
        Guarded("crash reporter", [&] { _crashes.SetCustomKey(AnalyticsDeviceID, AppmetricaDeviceId); });
    // The cloud may have settings for this very device.
    if (!_settings.IsDeviceIdTrack)
        _config.FetchDataAsync(0);
    _settings.IsDeviceIdTrack = true;
}
