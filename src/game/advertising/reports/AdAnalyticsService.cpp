#include "game/advertising/reports/AdAnalyticsService.h"

#include "engine/frame/Clocks.h"
#include "game/analytics/AppAnalytics.h"
#include "services/device/InternetConnectionInfoService.h"

namespace
{
constexpr double WatchdogInterval = 1;
constexpr double WatchdogLimit = 10;
}

AdAnalyticsService::AdAnalyticsService(
    InternetConnectionInfoService& connection, AppAnalytics& analytics, const Clocks& clocks)
    : _connection(connection),
      _analytics(analytics),
      _clocks(clocks)
{
}

void AdAnalyticsService::StartWatchdog()
{
    _startTime = _clocks.Time();
    _isLoaded = false;
    _isWatching = true;
}

void AdAnalyticsService::NotifyRewardedLoaded(std::string networkName)
{
    _lastNetworkName = std::move(networkName);
    _isLoaded = true;
}

void AdAnalyticsService::Tick()
{
    if (!_isWatching)
        return;
    _sinceCheck += _clocks.FrameTime();
    if (_sinceCheck < WatchdogInterval)
        return;
    _sinceCheck = 0;
    Check();
}

void AdAnalyticsService::Check()
{
    if (!_connection.IsConnected() || _isLoaded)
        return StopWatchdog();
    if (_clocks.Time() - _startTime < WatchdogLimit)
        return;
    _analytics.TrackRewardedLoadingFailAfterShowEvent(_lastNetworkName);
    StopWatchdog();
}
