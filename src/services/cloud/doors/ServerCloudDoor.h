#pragma once

#include "services/cloud/doors/CloudDoor.h"
#include "services/cloud/doors/ServerAddress.h"

class CurlHttpClient;
class Device;

// The way to a server that players share.
class ServerCloudDoor : public CloudDoor
{
public:
    // From now on the client accepts only the named key at that address, for reports too.
    ServerCloudDoor(const ServerAddress& address, CurlHttpClient& web, const Device& device);

    Task<CloudAnswer> Send(CloudRequest request, double timeLimit, CancelToken token) override;
    bool HasNetwork() const override;

private:
    CurlHttpClient& _web;
    const Device& _device;
    // Why the last request got no answer; each reason is logged once.
    std::string _trouble;
};
