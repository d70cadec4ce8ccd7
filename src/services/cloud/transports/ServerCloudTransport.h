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
    // Whether a server of this game is at the address, with any key. A hotel's login page may answer in its place.
    Task<bool> IsGameServer(double timeLimit, CancelToken token);

    CurlHttpClient& _web;
    const Device& _device;
    // Whether the last request has found another server of this game. Only the second in a row counts, because the
    // player may log in to the hotel's network between the wrong key and the question who answers.
    bool _wasForeign = false;
    // Why the last request got no answer; each reason is logged once.
    std::string _lastError;
};
