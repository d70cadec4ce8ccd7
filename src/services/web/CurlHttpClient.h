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

private:
    HttpTransfers _transfers;
};
