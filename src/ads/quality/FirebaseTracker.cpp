#include "ads/quality/FirebaseTracker.h"

#include "ads/contract/AdFormatExtensions.h"
#include "services/analytics/CloudAnalytics.h"

FirebaseTracker::FirebaseTracker(IFirebaseInitializationState& state, ICrashReporter& crashReporter)
    : _state(state),
      _crashReporter(crashReporter)
{
    state.Initialized().Add(this, &FirebaseTracker::FlushPendingKeys);
}

void FirebaseTracker::TrackFormat(AdFormat format, const std::string& trackingId)
{
    if (format == AdFormat::Unknown)
        return;
    _pendingKeys["tracking_" + AdFormatExtensions::AdFormatToString(format)] = trackingId;
    if (_state.IsInitialized())
        FlushPendingKeys();
}

void FirebaseTracker::FlushPendingKeys()
{
    for (const auto& [key, value] : std::exchange(_pendingKeys, {}))
        _crashReporter.SetCustomKey(key, value);
}
