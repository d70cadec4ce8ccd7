#pragma once

#include "base/container/Container.h"

class AppAnalytics;
class Clocks;
class InternetConnectionInfoService;

// Checks the connection every 30 seconds. Once it is back, the time without it is reported.
class OfflineTimeTracker : public Object, public ITickable
{
public:
    OfflineTimeTracker(AppAnalytics& analytics, const InternetConnectionInfoService& connection, const Clocks& clocks)
        : _analytics(analytics),
          _connection(connection),
          _clocks(clocks)
    {
    }

    void Tick() override;

private:
    AppAnalytics& _analytics;
    const InternetConnectionInfoService& _connection;
    const Clocks& _clocks;
    double _sinceCheck = 0;
    double _offlineSeconds = 0;
};
