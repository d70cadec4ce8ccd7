#include "game/analytics/providers/FirebaseAnalyticsProvider.h"

#include "game/analytics/AnalyticConsts.h"
#include "kit/application/FirebaseProvider.h"
#include "services/analytics/CloudAnalytics.h"

#include <algorithm>

const std::vector<std::string>& FirebasePropertiesWhiteList::List()
{
    static const std::vector<std::string> names{
        "am_device_id",
        "appodeal_keywords",
        "aq_shells",
        "aq_stars",
        "firebase_last_notification",
        "GDPR",
        "install_date",
        "install_guid",
        "ios_notification_granted",
        "ms_campaign",
        "ms_media_source",
        "no_google_services",
        "total_freespin_use",
        "total_hint_4_use",
        "user_coins_count",
        "ruvuvovod_level_passed",
        "kvh_keywords",
        "kvh_keywords_2",
        "kvh_keywords_3",
        "xmas_tree_height",
        "skill_segment"};
    return names;
}

bool FirebasePropertiesWhiteList::IsCompatable(std::string_view name)
{
    return std::ranges::count(List(), name) > 0;
}

void FirebaseAnalyticsProvider::TrackEvent(const std::string& eventName)
{
    LogEvent(eventName, {});
}

void FirebaseAnalyticsProvider::TrackEvent(const std::string& eventName, const std::string& parameterName, int value)
{
    LogEvent(eventName, {{parameterName, int64_t(value)}});
}

void FirebaseAnalyticsProvider::TrackEvent(const std::string& eventName, const std::string& parameterName, float value)
{
    LogEvent(eventName, {{parameterName, double(value)}});
}

void FirebaseAnalyticsProvider::TrackEvent(
    const std::string& eventName, const std::string& parameterName, const std::string& value)
{
    LogEvent(eventName, {{parameterName, value}});
}

void FirebaseAnalyticsProvider::TrackEvent(const std::string& eventName, const AnalyticsMap& parameters)
{
    std::vector<CloudParameter> cloudParameters;
    for (const auto& [key, value] : parameters)
    {
        if (const auto* text = value.Find<std::string>())
            cloudParameters.push_back({key, *text});
        else if (const auto* whole = value.Find<int32_t>())
            cloudParameters.push_back({key, int64_t(*whole)});
        else if (const auto* single = value.Find<float>())
            cloudParameters.push_back({key, double(*single)});
        else if (const auto* real = value.Find<double>())
            cloudParameters.push_back({key, *real});
        else
            return LogEvent(eventName, {});
    }
    LogEvent(eventName, cloudParameters);
}

void FirebaseAnalyticsProvider::TrackValueEvent(const std::string& eventName, double value)
{
    LogEvent(eventName, {{"value", value}});
}

void FirebaseAnalyticsProvider::TrackProperty(const std::string& name, const std::string& value)
{
    if (_firebase.IsDependenciesAvailable() && FirebasePropertiesWhiteList::IsCompatable(name))
        _cloud.SetUserProperty(name, value);
}

void FirebaseAnalyticsProvider::TrackProperty(const std::string& name, int value)
{
    TrackProperty(name, std::to_string(value));
}

void FirebaseAnalyticsProvider::TrackProperty(const std::string& name, bool value)
{
    TrackProperty(name, AnalyticsValue(value).Text());
}

void FirebaseAnalyticsProvider::TrackProgressionStart(int packId, int levelId)
{
    TrackEvent("level_start", "level_name", AnalyticConsts::LevelName(packId, levelId));
}

void FirebaseAnalyticsProvider::TrackProgressionComplete(int packId, int levelId)
{
    TrackEvent("level_end", "level_name", AnalyticConsts::LevelName(packId, levelId));
}

void FirebaseAnalyticsProvider::TrackProfileId(const std::string& profileId)
{
    _crashes.SetUserId(profileId);
}

void FirebaseAnalyticsProvider::LogEvent(const std::string& eventName, const std::vector<CloudParameter>& parameters)
{
    if (_firebase.IsDependenciesAvailable())
        _cloud.LogEvent(eventName, parameters);
}
