#pragma once

#include "base/dates/DateTime.h"
#include "base/tasks/Task.h"

#include <string>

// The cloud as a whole. Every request gets one answer, in a later frame.
class ICloudBackend
{
public:
    virtual ~ICloudBackend() = default;

    // 0 when everything that the cloud needs is there. Another status is final for this run. It needs no network.
    virtual Task<int> CheckAndFixDependencies() = 0;
    // Names this installation in the cloud's analytics.
    virtual Task<std::string> RequestAnalyticsId() = 0;
    virtual void SetCrashCollectionEnabled(bool isEnabled) = 0;

    // A server is named; fixed for the run.
    virtual bool HasOtherPlayers() const = 0;
    // Of that server, without its key; empty for the cloud inside the game.
    virtual std::string Address() const = 0;
    // In UTC: the device's clock, corrected by the last answer.
    virtual DateTime ServerNow() const = 0;
};
