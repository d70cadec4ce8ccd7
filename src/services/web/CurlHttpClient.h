#pragma once

#include "services/web/HttpClient.h"
#include "services/web/HttpTransfers.h"

// Fetches from the network, on a thread of its own.
class CurlHttpClient : public HttpClient
{
public:
    // Downloads are called off while there still is a thread to tell.
    ~CurlHttpClient() override { Retire(); }

    Task<HttpResponse> Send(HttpRequest request, CancelToken token = {}) override;
    // At this address only a server with that key is spoken to, whoever has signed its certificate. The key is the
    // SHA-256 of the public key in hex.
    void Pin(const std::string& address, const std::string& key);

private:
    std::string _pinnedAddress;
    std::string _pinnedKey;
    HttpTransfers _transfers;
};
