#pragma once

#include "game/consent/location/UserGeoLocation.h"
#include "services/web/HttpClient.h"

#include <optional>

// Fetches the look-up's answer. A failure is an answer, too, and is only noted.
class ServiceLoadWebRequest : public Object
{
public:
    ServiceLoadWebRequest(HttpClient& web, bool reportWebRequestExceptions)
        : _web(web),
          _reportWebRequestExceptions(reportWebRequestExceptions)
    {
    }

    Task<HttpResponse> Load(ConfigUserGeoRequest config);

private:
    HttpClient& _web;
    const bool _reportWebRequestExceptions;
};

namespace ParserUserGeoLocation
{
// Nothing for an empty text, for null and for what cannot be read; the last is logged.
std::optional<ModelUserGeoLocation> Parse(const std::string& text);
}

// Asks where the player is, but waits only so long.
class ServiceLoadLocation : public Object
{
public:
    explicit ServiceLoadLocation(ServiceLoadWebRequest& request) : _serviceLoadWebRequest(request) {}

    // Nothing without a good answer in time; a later one is dropped.
    Task<std::optional<ModelUserGeoLocation>> LoadUserLocation(ConfigUserGeoRequest config);

private:
    Task<std::optional<ModelUserGeoLocation>> LoadFromServer(ConfigUserGeoRequest config);
    static Task<> WaitTimeout(int milliseconds);

    ServiceLoadWebRequest& _serviceLoadWebRequest;
};
