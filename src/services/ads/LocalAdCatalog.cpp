#include "services/ads/LocalAdCatalog.h"

#include "base/json/Json.h"
#include "base/text/Numbers.h"
#include "services/ads/LocalMediation.h"
#include "services/web/ScriptedHttpClient.h"

#include <algorithm>

namespace
{
std::vector<std::string> AllKnownUnits()
{
    std::vector<std::string> units;
    for (const MediationFormat format : EnumValues<MediationFormat>())
        std::ranges::copy(LocalMediation::KnownUnits(format), std::back_inserter(units));
    return units;
}

const char* CatalogFormatOf(const std::string& unit)
{
    const char kind = unit.size() < 2 ? 0 : unit[unit.size() - 2];
    return kind == 'a' ? "INTER" : kind == 'b' ? "REWARD" : "BANNER";
}

size_t RequestedOffset(std::string_view url)
{
    constexpr std::string_view name = "offset=";
    const size_t place = url.find(name);
    if (place == url.npos)
        return 0;
    url.remove_prefix(place + name.size());
    return size_t(std::max(0, TryParseInt(url.substr(0, url.find('&'))).value_or(0)));
}
}

HttpResponse LocalAdCatalog::operator()(const HttpRequest& request) const
{
    if (!std::ranges::count(request.Headers, std::pair<std::string, std::string>("X-API-Key", Key)))
        return ScriptedHttpClient::Status(401);

    const std::vector<std::string> units = Units.value_or(AllKnownUnits());
    const size_t offset = RequestedOffset(request.Url);
    Json items = Json::Array();
    for (size_t i = offset; i < std::min(units.size(), offset + PageSize); ++i)
    {
        Json& item = items.Add(Json::Object());
        item.Set("id", units[i]);
        item.Set("ad_format", CatalogFormatOf(units[i]));
    }

    Json answer = Json::Object();
    answer.Set("status_code", 200);
    Json& data = answer.Set("data", Json::Object());
    data.Set("items", std::move(items));
    Json& pagination = data.Set("pagination", Json::Object());
    pagination.Set("total", int(units.size()));
    pagination.Set("limit", int(PageSize));
    pagination.Set("offset", int(offset));
    pagination.Set("has_more", offset + PageSize < units.size());
    return ScriptedHttpClient::Ok(answer.Write());
}
