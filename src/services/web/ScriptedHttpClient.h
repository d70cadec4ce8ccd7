#pragma once

#include "services/web/HttpClient.h"

#include <functional>
#include <map>

// Answers inside the process: for games without servers, and for tests that play the server.
//
//     web.Handle("https://words/", [](const HttpRequest& request) { return ScriptedHttpClient::Ok("{}"); });
class ScriptedHttpClient : public HttpClient
{
public:
    using Handler = std::function<HttpResponse(const HttpRequest&)>;

    static HttpResponse Ok(std::string body) { return FromStatus(200, std::move(body)); }
    static HttpResponse Status(int code) { return FromStatus(code, {}); }

    // Answers for all addresses that begin like this; the longest beginning wins. Without any there is no such host.
    void Handle(std::string address, Handler handler);
    void SetOnline(bool isOnline) { _isOnline = isOnline; }
    // How long an answer takes. One that takes longer than the request allows fails when that time is over.
    void SetDelay(double seconds) { _delay = seconds; }
    const std::vector<std::string>& RequestedUrls() const { return _requestedUrls; }

    Task<HttpResponse> Send(HttpRequest request, CancelToken token = {}) override;

private:
    HttpResponse Answer(const HttpRequest& request) const;

    std::map<std::string, Handler> _handlers;
    std::vector<std::string> _requestedUrls;
    double _delay = 0;
    bool _isOnline = true;
};
