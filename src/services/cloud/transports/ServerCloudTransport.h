#pragma once

#include "services/cloud/transports/CloudTransport.h"
#include "services/cloud/transports/ServerAddress.h"

class CurlHttpClient;
class Device;

// The way to a server that players share.
class ServerCloudTransport : public CloudTransport
{
public:
    // If the address contains a key, the web client accepts only that key from the server from now on, also for
    // reports.
    ServerCloudTransport(const ServerAddress& address, CurlHttpClient& web, const Device& device);

    Task<CloudAnswer> Send(CloudRequest request, double timeLimit, CancelToken token) override;
    bool HasNetwork() const override;

private:
    CurlHttpClient& _web;
    const Device& _device;
    // Why the last request got no answer; each reason is logged once.
    std::string _lastError;
};
