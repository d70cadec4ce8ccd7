#pragma once

#include "services/cloud/doors/CloudDoor.h"
#include "services/cloud/doors/ServerAddress.h"

class CurlHttpClient;
class Device;

// The way to a server that players share.
class ServerCloudDoor : public CloudDoor
{
public:
    // If the address contains a key, the web client accepts only that key from the server from now on, also for
    // reports.
    ServerCloudDoor(const ServerAddress& address, CurlHttpClient& web, const Device& device);

    Task<CloudAnswer> Send(CloudRequest request, double timeLimit, CancelToken token) override;
    bool HasNetwork() const override;

private:
    CurlHttpClient& _web;
    const Device& _device;
    // Why the last request got no answer; each reason is logged once.
    std::string _trouble;
};
