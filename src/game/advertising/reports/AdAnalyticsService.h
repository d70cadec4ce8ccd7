#pragma once

#include "base/container/Container.h"

#include <string>

class AppAnalytics;
class Clocks;
class InternetConnectionInfoService;

// Reports when no new video has loaded within ten seconds after one started, although the player is online.
class AdAnalyticsService : public Object, public ITickable
{
public:
    AdAnalyticsService(InternetConnectionInfoService& connection, AppAnalytics& analytics, const Clocks& clocks);

    void StartWatchdog();
    void NotifyRewardedLoaded(std::string networkName);
    void StopWatchdog() { _isWatching = false; }

    void Tick() override;

private:
    void Check();

    InternetConnectionInfoService& _connection;
    AppAnalytics& _analytics;
    const Clocks& _clocks;
    std::string _lastNetworkName;
    // Both in game time.
    double _startTime = 0;
    double _sinceCheck = 0;
    bool _isLoaded = false;
    bool _isWatching = false;
};
