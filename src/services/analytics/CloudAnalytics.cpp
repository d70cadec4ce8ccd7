#include "services/analytics/CloudAnalytics.h"

#include "base/json/Json.h"
#include "services/analytics/AnalyticsWire.h"

namespace
{
std::string CloudParametersText(const std::vector<CloudParameter>& parameters)
{
    Json object = Json::Object();
    for (const CloudParameter& parameter : parameters)
        object.Set(parameter.Name, std::visit([](const auto& value) { return Json(value); }, parameter.Value));
    return object.Write();
}
}

void LocalCloudAnalytics::LogEvent(const std::string& name, const std::vector<CloudParameter>& parameters)
{
    _wire.Call("cloud event", [&] { return parameters.empty() ? name : name + " " + CloudParametersText(parameters); });
}

void LocalCloudAnalytics::SetUserProperty(const std::string& name, const std::string& value)
{
    _wire.Call("cloud set", [&] { return name + " " + value; });
}

void LocalCrashReporter::SetUserId(const std::string& id)
{
    _wire.Call("crashes user", [&] { return id; });
}

void LocalCrashReporter::SetCustomKey(const std::string& key, const std::string& value)
{
    _wire.Call("crashes key", [&] { return key + " " + value; });
}

void LocalMessaging::AddTokenListener(Callback<std::string> listener)
{
    _wire.Call("messaging listen");
    _tokenReceived.Add(std::move(listener));
}
