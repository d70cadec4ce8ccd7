#include "services/analytics/AppMetrics.h"

#include "base/random/Guid.h"
#include "base/text/Format.h"
#include "base/text/Split.h"
#include "engine/frame/Wait.h"
#include "engine/preferences/Preferences.h"
#include "services/analytics/LocalAnalyticsBackend.h"

namespace
{
constexpr std::string_view LocalDeviceIdKey = "_LocalAppMetricsDeviceId";
}

void LocalAppMetrics::Activate(const AppMetricsConfig& config)
{
    _backend.Call(
        "metrics activate",
        [&]
        {
            return Format(
                "crashes={0} session={1} location={2} update={3}", config.CrashReporting, config.SessionTimeoutSeconds,
                config.LocationTracking, config.FirstActivationAsUpdate);
        });
    _activation.SetResult();
}

void LocalAppMetrics::ReportEvent(const std::string& name)
{
    _backend.Call("metrics event", [&] { return name; });
}

void LocalAppMetrics::ReportEvent(const std::string& name, const std::string& parameters)
{
    _backend.Call("metrics event", [&] { return name + " " + parameters; });
}

void LocalAppMetrics::ReportUserProfile(const ProfileUpdate& update)
{
    static constexpr const char* operations[] = {"metrics set", "metrics default", "metrics count"};
    _backend.Call(operations[int(update.Change)], [&] { return update.Name + " " + update.Value.Write(); });
}

void LocalAppMetrics::SetUserProfileId(const std::string& id)
{
    _backend.Call("metrics profile", [&] { return id; });
}

void LocalAppMetrics::ReportRevenue(const Revenue& revenue)
{
    const std::string receipt = revenue.Receipt ? " " + revenue.Receipt->Data + " " + revenue.Receipt->Signature : "";
    _backend.Call(
        "metrics revenue", [&] { return Format("{0} {1}{2}", revenue.PriceMicros, revenue.Currency, receipt); });
}

Task<StartupParams> LocalAppMetrics::RequestStartupParams(std::vector<std::string> identifiers)
{
    _backend.Call("metrics request", [&] { return Join(identifiers, " "); });
    co_await _activation.GetTask();
    co_await Wait::NextFrame();
    if (!StartupError.empty())
        co_return StartupParams{.ErrorReason = StartupError};
    if (_preferences.GetString(LocalDeviceIdKey).empty())
        _preferences.SetString(LocalDeviceIdKey, NewPlainGuid());
    co_return StartupParams{.DeviceIdHash = _preferences.GetString(LocalDeviceIdKey)};
}
