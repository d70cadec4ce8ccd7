#include "game/consent/location/ServiceLoadLocation.h"

#include "base/errors/Errors.h"
#include "base/json/Records.h"
#include "base/log/Dbg.h"
#include "base/tasks/WhenAny.h"
#include "base/text/Split.h"
#include "engine/frame/Wait.h"
#include "kit/application/Consts.h"

#include <cmath>

Task<HttpResponse> ServiceLoadWebRequest::Load(ConfigUserGeoRequest config)
{
    HttpRequest request{.Url = config.URLToLookupGeo};
    // In whole seconds, halves to the even one; 0 is no limit of its own.
    if (const double seconds = std::nearbyint(config.TimeoutRequestMs / 1000.); seconds > 0)
        request.TimeLimit = seconds;
    const HttpResponse response = co_await _web.Get(request);
    if (response.IsSuccess())
        co_return response;
    if (_reportWebRequestExceptions)
        Dbg::LogException(std::runtime_error(response.Error));
    else
        Dbg::Log("[WebRequest] " + response.Error);
    co_return response;
}

std::optional<ModelUserGeoLocation> ParserUserGeoLocation::Parse(const std::string& text)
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
    return std::nullopt;
}

Task<std::optional<ModelUserGeoLocation>> ServiceLoadLocation::LoadUserLocation(ConfigUserGeoRequest config)
{
    if (config.URLToLookupGeo.empty())
        co_return std::nullopt;
    const auto answer = LoadFromServer(config);
    const Task<> timeout = WaitTimeout(config.TimeoutRequestMs);
    if (co_await WhenAny(answer, timeout) == 0)
        co_return co_await answer;
    co_await timeout;
    co_return std::nullopt;
}

Task<std::optional<ModelUserGeoLocation>> ServiceLoadLocation::LoadFromServer(ConfigUserGeoRequest config)
{
    const HttpResponse response = co_await _serviceLoadWebRequest.Load(config);
    co_return response.IsSuccess() ? ParserUserGeoLocation::Parse(response.Body) : std::nullopt;
}

Task<> ServiceLoadLocation::WaitTimeout(int milliseconds)
{
    if (milliseconds < -1)
        throw RangeError("the time limit of the location's look-up is negative");
    if (milliseconds == -1)
        return Task<>();
    return milliseconds == 0 ? Task<>::From() : Wait::RealSeconds(milliseconds / 1000.);
}
