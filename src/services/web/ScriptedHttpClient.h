#pragma once

#include "services/web/HttpClient.h"

#include <functional>
#include <map>

// Answers requests inside the process, for games without servers and for tests that simulate one.
//
//     web.Handle("https://words/", [](const HttpRequest& request) { return ScriptedHttpClient::Ok("{}"); });
class ScriptedHttpClient : public HttpClient
{
public:
    using Handler = std::function<HttpResponse(const HttpRequest&)>;

    static HttpResponse Ok(std::string body) { return FromStatus(200, std::move(body)); }
    static HttpResponse Status(int code) { return FromStatus(code, {}); }

    // Answers requests to all addresses that begin with this one. The longest match wins. Without a match, the host
    // does not exist.
    void Handle(std::string address, Handler handler);
    void SetOnline(bool isOnline) { _isOnline = isOnline; }
    // How many seconds an answer takes. If that is longer than a request allows, the request fails when its time is
    // over.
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
