#pragma once

#include "services/web/HttpClient.h"
#include "services/web/HttpTransfers.h"

// Sends requests over the network, on a thread of its own.
class CurlHttpClient : public HttpClient
{
public:
    // Cancels all requests while their thread still exists.
    ~CurlHttpClient() override { Retire(); }

    Task<HttpResponse> Send(HttpRequest request, CancelToken token = {}) override;
    // From now on, only a server with this key is accepted at this address, no matter who has signed its certificate.
    // The key is the SHA-256 of the public key in hex.
    void Pin(const std::string& address, const std::string& key);

private:
    std::string _pinnedAddress;
    std::string _pinnedKey;
    HttpTransfers _transfers;
};
