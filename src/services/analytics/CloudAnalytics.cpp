#include "services/analytics/CloudAnalytics.h"

#include "base/json/Json.h"
#include "services/analytics/LocalAnalyticsBackend.h"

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
    _backend.Call(
        "cloud event", [&] { return parameters.empty() ? name : name + " " + CloudParametersText(parameters); });
}

void LocalCloudAnalytics::SetUserProperty(const std::string& name, const std::string& value)
{
    _backend.Call("cloud set", [&] { return name + " " + value; });
}

void LocalCrashReporter::SetUserId(const std::string& id)
{
    _backend.Call("crashes user", [&] { return id; });
}

void LocalCrashReporter::SetCustomKey(const std::string& key, const std::string& value)
{
    _backend.Call("crashes key", [&] { return key + " " + value; });
}

void LocalMessaging::AddTokenListener(Callback<std::string> listener)
{
    _backend.Call("messaging listen");
    _tokenReceived.Add(std::move(listener));
}
