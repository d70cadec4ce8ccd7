#pragma once

#include "base/container/Container.h"

class AppAnalytics;
class Clocks;
class InternetConnectionInfoService;

// Looks at the connection every half minute, and reports how long it was gone when it is back.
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
