#include "game/analytics/providers/AppMetricaAnalyticsProvider.h"

#include "game/analytics/AnalyticConsts.h"
#include "game/analytics/PurchaseReport.h"
#include "kit/application/FirebaseProvider.h"
#include "services/analytics/AppMetrics.h"
#include "services/device/BuildSettings.h"

namespace
{
// The payload is JSON text inside the JSON of the receipt. Returns nothing if either cannot be parsed.
std::optional<RevenueReceipt> ReadRevenueReceipt(const std::string& text)
{
    try
    {
        const Json payload = Json::Parse(Json::Parse(text).At("Payload").AsText());
        const auto member = [&](std::string_view name)
        {
            const Json* value = payload.Find(name);
            return value && value->IsText() ? value->AsText() : "";
        };
        return RevenueReceipt{member("Json"), member("Signature")};
    }
    catch (const std::exception&)
    {
        return std::nullopt;
    }
}
}

void AppMetricaActivator::Activate(IAppMetrics& metrics, const BuildSettings& settings)
{
    metrics.Activate(
        {.ApiKey = settings.AppMetricsKey,
         .CrashReporting = true,
         .SessionTimeoutSeconds = 60,
         .LocationTracking = false,
         .FirstActivationAsUpdate = false});
}

void AppMetricaAnalyticsProvider::Initialize()
{
    AppMetricaActivator::Activate(_metrics, _settings);
}

void AppMetricaAnalyticsProvider::TrackEvent(const std::string& eventName)
{
    _metrics.ReportEvent(eventName);
}

void AppMetricaAnalyticsProvider::TrackEvent(const std::string& eventName, const std::string& parameterName, int value)
{
    TrackEvent(eventName, {{parameterName, value}});
}

void AppMetricaAnalyticsProvider::TrackEvent(
    const std::string& eventName, const std::string& parameterName, float value)
{
    TrackEvent(eventName, {{parameterName, value}});
}

void AppMetricaAnalyticsProvider::TrackEvent(
    const std::string& eventName, const std::string& parameterName, const std::string& value)
{
    TrackEvent(eventName, {{parameterName, value}});
}

void AppMetricaAnalyticsProvider::TrackEvent(const std::string& eventName, const AnalyticsMap& parameters)
{
    _metrics.ReportEvent(eventName, parameters.ToJson().Write());
}

void AppMetricaAnalyticsProvider::TrackValueEvent(const std::string& eventName, double)
{
    _metrics.ReportEvent(eventName);
}

void AppMetricaAnalyticsProvider::TrackProperty(const std::string& name, const std::string& value)
{
    _metrics.ReportUserProfile({ProfileUpdate::Kind::Set, name, value});
}

void AppMetricaAnalyticsProvider::TrackProperty(const std::string& name, int value)
{
    _metrics.ReportUserProfile({ProfileUpdate::Kind::Set, name, value});
}

void AppMetricaAnalyticsProvider::TrackProperty(const std::string& name, bool value)
{
    _metrics.ReportUserProfile({ProfileUpdate::Kind::Set, name, value});
}

void AppMetricaAnalyticsProvider::TrackPropertyCounter(const std::string& name, int delta)
{
    _metrics.ReportUserProfile({ProfileUpdate::Kind::AddToCounter, name, delta});
}

void AppMetricaAnalyticsProvider::TrackDefaultProperty(const std::string& name, const std::string& value)
{
    _metrics.ReportUserProfile({ProfileUpdate::Kind::SetIfUndefined, name, value});
}

void AppMetricaAnalyticsProvider::TrackDefaultPropertyCounter(const std::string& name, int value)
{
    TrackPropertyCounter(name, value);
}

void AppMetricaAnalyticsProvider::TrackProgressionStart(int packId, int levelId)
{
    if (_firebase.IsDependenciesAvailable())
        TrackEvent("level_start", "level_name", AnalyticConsts::LevelName(packId, levelId));
}

void AppMetricaAnalyticsProvider::TrackProgressionComplete(int packId, int levelId)
{
    if (_firebase.IsDependenciesAvailable())
        TrackEvent("level_end", "level_name", AnalyticConsts::LevelName(packId, levelId));
}

void AppMetricaAnalyticsProvider::TrackIAP(const PurchaseReport& purchase, const std::string&)
{
    _metrics.ReportRevenue({purchase.LocalPriceMicros(), purchase.Currency, ReadRevenueReceipt(purchase.Receipt)});
}

void AppMetricaAnalyticsProvider::TrackProfileId(const std::string& profileId)
{
    _metrics.SetUserProfileId(profileId);
}
