#include "game/consent/ProviderUserGeoLocation.h"

#include "base/errors/Errors.h"
#include "base/json/Records.h"
#include "base/log/Dbg.h"
#include "base/text/Split.h"
#include "kit/application/Consts.h"
#include "services/device/BuildSettings.h"
#include "services/device/Device.h"
#include "services/web/HttpClient.h"

namespace
{
// Empty for an empty text, for null and for what cannot be read.
ModelUserGeoLocation ParseLocation(const std::string& text)
{
    try
    {
        const Json answer = Trim(text).empty() ? Json() : Json::Parse(text);
        if (!answer.IsNull())
            return ReadRecord<ModelUserGeoLocation>(answer);
    }
    catch (const std::exception& error)
    {
        Dbg::LogError(Consts::GDPRTag, "The location cannot be read:", error.what());
    }
    return {};
}
}

ProviderUserGeoLocation::ProviderUserGeoLocation(
    const BuildSettings& build, const Device& device, HttpClient& web, ConsentPlayerSettings& settings)
    : _build(build),
      _web(web),
      _settings(settings),
      _location(settings.StateUserLocation)
{
    if (_location.IsEmpty())
        _location = {.CountryCode = device.Region};
}

Task<ModelUserGeoLocation> ProviderUserGeoLocation::LoadUserLocationRemote()
{
    const int limit = _build.LocationTimeoutMs;
    if (_build.LocationAddress.empty() || limit == 0)
        co_return _location;
    if (limit < -1)
        throw RangeError("the time limit of the location's look-up is negative");

    HttpRequest request{.Url = _build.LocationAddress};
    if (limit > 0)
        request.TimeLimit = limit / 1000.;
    const HttpResponse response = co_await _web.Get(request);
    if (!response.IsSuccess())
        Dbg::Log("[WebRequest] " + response.Error);
    else if (const ModelUserGeoLocation found = ParseLocation(response.Body); !found.IsEmpty())
        UpdateGeoLocation(found);
    co_return _location;
}

void ProviderUserGeoLocation::UpdateGeoLocation(const ModelUserGeoLocation& location)
{
    _location = location;
    _settings.StateUserLocation = location;
}
