#include "services/analytics/Attribution.h"

#include "base/json/Json.h"
#include "base/random/Guid.h"
#include "base/text/Format.h"
#include "engine/frame/Wait.h"
#include "engine/preferences/Preferences.h"
#include "services/analytics/LocalAnalyticsBackend.h"

namespace
{
constexpr std::string_view LocalAttributionIdKey = "_LocalAttributionId";
constexpr std::string_view LocalAttributionLaunchedKey = "_LocalAttributionLaunched";

std::string AttributionValuesText(const AttributionValues& values)
{
    Json object = Json::Object();
    for (const auto& [key, value] : values)
        object.Set(key, value);
    return object.Write();
}
}

void LocalAttribution::Init(const std::string&, IAttributionListener& listener)
{
    _backend.Call("attribution init");
    _listener = &listener;
}

void LocalAttribution::SetHost(const std::string&, const std::string&)
{
    _backend.Call("attribution host");
}

void LocalAttribution::EnableTcfDataCollection(bool isEnabled)
{
    _backend.Call("attribution consent-data", [&] { return Format("{0}", isEnabled); });
}

void LocalAttribution::Start()
{
    _backend.Call("attribution start");
    DeliverConversionData();
}

void LocalAttribution::SetIsDebug(bool isDebug)
{
    _backend.Call("attribution debug", [&] { return Format("{0}", isDebug); });
}

std::string LocalAttribution::AttributionId()
{
    _backend.Call("attribution id");
    if (_preferences.GetString(LocalAttributionIdKey).empty())
        _preferences.SetString(LocalAttributionIdKey, NewGuid());
    return _preferences.GetString(LocalAttributionIdKey);
}

void LocalAttribution::SendEvent(const std::string& name, const AttributionValues& values)
{
    _backend.Call("attribution event", [&] { return name + " " + AttributionValuesText(values); });
}

void LocalAttribution::LogAdRevenue(const AttributionAdRevenue& revenue, const AttributionValues& values)
{
    _backend.Call(
        "attribution revenue",
        [&]
        {
            return Format(
                "{0} {1} {2} {3} {4}", revenue.MonetizationNetwork, revenue.MediationNetwork, revenue.Revenue,
                revenue.Currency, AttributionValuesText(values));
        });
}

void LocalAttribution::UpdateServerUninstallToken(const std::string&)
{
    _backend.Call("attribution uninstall-token");
}

Task<> LocalAttribution::DeliverConversionData()
{
    co_await Wait::NextFrame();
    Json data = Json::Object();
    data.Set("af_status", "Organic");
    data.Set("is_first_launch", !_preferences.HasKey(LocalAttributionLaunchedKey));
    _preferences.SetInt(LocalAttributionLaunchedKey, 1);
    if (_listener)
        _listener->OnConversionDataSuccess(data.Write());
}
