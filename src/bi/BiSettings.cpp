#include "bi/BiSettings.h"

#include "base/json/Archive.h"
#include "base/log/Dbg.h"
#include "bi/frame/ITimeProvider.h"

namespace Bi
{
BiConfig BiConfig::GetDefault(const std::string& host)
{
    const auto address = [&](const char* path) { return host.empty() ? std::string() : host + path; };
    return {
        .SingleRequestUrl = address("/event"),
        .BatchRequestUrl = address("/events/"),
        .SessionTimeout = 600,
        .LocationRequestUrl = address("/api/v1/user-lookup"),
        .LocationRequestTimeout = 10,
        .EventList =
            {"ad_available", "ad_loaded", "ad_started", "ad_finished", "first_launch", "new_session", "end_session",
             "currency_income", "currency_outcome", "shop_opened", "iap_started", "iap_purchase_failed",
             "iap_purchase_completed", "progress_restored"},
        .EventsStorageTotalSize = 10 * 1024 * 1024,
        .EventsBucketSize = 51200,
        .EventsCacheSize = 102400,
        .BatchSize = 51200,
        .EventsSendingCountdown = 2,
        .EventsSendingCooldown = 2,
        .EventsSendingTimeout = 10};
}

void BiConfig::Fields(Archive& a)
{
    a("SingleRequestUrl", SingleRequestUrl);
    a("BatchRequestUrl", BatchRequestUrl);
    a("SessionTimeout", SessionTimeout);
    a("LocationRequestUrl", LocationRequestUrl);
    a("LocationRequestTimeout", LocationRequestTimeout);
    a("EventList", EventList);
    a("EventMap", EventMap);
    a("EventsStorageTotalSize", EventsStorageTotalSize);
    a("EventsBucketSize", EventsBucketSize);
    a("EventsCacheSize", EventsCacheSize);
    a("BatchSize", BatchSize);
    a("EventsSendingCountdown", EventsSendingCountdown);
    a("EventsSendingCooldown", EventsSendingCooldown);
    a("EventsSendingTimeout", EventsSendingTimeout);
}

BiSettings::BiSettings(const BiApplication& application)
    : Host(application.Host),
      AppVersion(application.Version),
      FilePath(application.Folder)
{
    while (Host.ends_with('/'))
        Host.pop_back();
    const Json document = Json::Parse(application.SettingsDocument);
    AppId = document.At("AppId").AsText();
    PackageVersion = document.At("PackageVersion").AsText();
    DefaultConfig = document.At("Config").Write();
    Config = BiConfig::GetDefault(Host);
}

bool BiSettings::IsSessionEnd(DateTime lastTime, DateTime now) const
{
    return IsSessionEnd((now - lastTime).Ticks / TimeSpan::TicksPerSecond);
}

bool BiSettings::IsSessionEnd(DateTime lastTime, const ITimeProvider& time) const
{
    return IsSessionEnd(lastTime, time.UtcNow());
}

std::string BiAnalyticsVersion::Version(const BiSettings& settings)
{
    if (!settings.PackageVersion.empty())
        return settings.PackageVersion;
    Dbg::LogWarning("[BiAnalytics] Package version is not set in BiSettings, fallback to 0.0.0");
    return FallbackVersion;
}
}
