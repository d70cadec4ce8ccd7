#pragma once

#include "base/tasks/Task.h"
#include "services/cloud/CloudServer.h"

// Starts the cloud's own library. Every request gets one answer, in a later frame.
class ICloudBackend
{
public:
    virtual ~ICloudBackend() = default;

    // 0 when everything that the cloud needs is there. Another status is final for this run.
    virtual Task<int> CheckAndFixDependencies() = 0;
    // Names this installation in the cloud's analytics.
    virtual Task<std::string> RequestAnalyticsId() = 0;
    virtual void SetCrashCollectionEnabled(bool isEnabled) = 0;
};

class LocalCloudBackend : public Object, public ICloudBackend
{
public:
    explicit LocalCloudBackend(CloudServer& server) : _server(server) {}

    Task<int> CheckAndFixDependencies() override;
    Task<std::string> RequestAnalyticsId() override;
    // There is nobody to send reports of crashes to; tests ask for the switch.
    void SetCrashCollectionEnabled(bool isEnabled) override { _collectsCrashes = isEnabled; }
    bool IsCrashCollectionEnabled() const { return _collectsCrashes; }

private:
    CloudServer& _server;
    bool _collectsCrashes = false;
};
