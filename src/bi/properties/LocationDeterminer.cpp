#include "bi/properties/LocationDeterminer.h"

#include "base/json/Json.h"
#include "base/log/Dbg.h"
#include "bi/IInternalLogger.h"
#include "services/device/Device.h"
#include "services/web/HttpClient.h"

namespace Bi
{
namespace
{
constexpr size_t MaxCountryLength = 100;
}

Task<std::string> LocationDeterminer::DetermineUserLocation(std::string url, int timeout)
{
    return _answer.IsUnknown() ? GetUserLocation(std::move(url), timeout) : Task<std::string>::From(_answer.Country);
}

Task<std::string> LocationDeterminer::GetUserLocation(std::string url, int timeout)
{
    HttpRequest request;
    request.Url = std::move(url);
    if (timeout > 0)
        request.TimeLimit = timeout;
    try
    {
        const HttpResponse response = co_await _web.Get(std::move(request), _requests.Token());
        if (!response.IsSuccess())
            throw std::runtime_error(response.Error);
        const Json answer = Json::Parse(response.Body);
        const Json* country = answer.Find("country");
        // Every report repeats it, so a server must not make it endless.
        const bool isName = country && country->IsText() && country->AsText().size() <= MaxCountryLength;
        _answer.Country = isName ? country->AsText() : "";
    }
    catch (const std::exception& error)
    {
        if (_device.IsConnected)
        {
            _logger.Log(LogTag::System, "Location request was error");
            Dbg::LogWarning("[BiAnalytics]", "Location request failed:", error.what());
        }
    }
    co_return _answer.Country;
}
}
