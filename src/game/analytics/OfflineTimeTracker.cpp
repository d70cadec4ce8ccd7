#include "game/analytics/OfflineTimeTracker.h"

#include "base/math/Arithmetic.h"
#include "engine/frame/Clocks.h"
#include "game/analytics/AppAnalytics.h"
#include "services/device/InternetConnectionInfoService.h"

namespace
{
constexpr double ConnectionCheckSeconds = 30;
}

void OfflineTimeTracker::Tick()
{
    _sinceCheck += _clocks.FrameTime();
    if (_sinceCheck < ConnectionCheckSeconds)
        return;
    const double interval = std::exchange(_sinceCheck, 0);
    if (!_connection.IsConnected())
        _offlineSeconds += interval;
    else if (_offlineSeconds > 0)
        _analytics.TrackOfflineTimeEvent(RoundToInt(std::exchange(_offlineSeconds, 0)));
}
