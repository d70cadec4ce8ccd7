#pragma once

#include "ads/AdFormat.h"
#include "base/events/Event.h"

#include <map>

class ICrashReporter;

// Whether the cloud's library is ready. The event is raised once, as soon as it is.
class IFirebaseInitializationState
{
public:
    virtual ~IFirebaseInitializationState() = default;

    virtual bool IsInitialized() const = 0;
    virtual Event<>& Initialized() = 0;
};

// Tells the crash reporter which ad is on the screen, as soon as the cloud's library is ready.
class FirebaseTracker : public Object
{
public:
    FirebaseTracker(IFirebaseInitializationState& state, ICrashReporter& crashReporter);

    void TrackFormat(AdFormat format, const std::string& trackingId);
    void UntrackFormat(AdFormat format) { TrackFormat(format, ""); }

private:
    void FlushPendingKeys();

    IFirebaseInitializationState& _state;
    ICrashReporter& _crashReporter;
    std::map<std::string, std::string> _pendingKeys;
};
