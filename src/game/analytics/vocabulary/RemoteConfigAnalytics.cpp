#include "game/analytics/AppAnalytics.h"

#include "base/hashes/Hashes.h"
#include "base/json/Json.h"
#include "base/text/Split.h"
#include "game/analytics/AnalyticsValue.h"

void AppAnalytics::TrackRemoteConfigFetched(const std::string& status, const std::string& reason)
{
    AnalyticsMap parameters{{"status", status}};
    if (status != "Success")
        parameters.Set("reason", reason);
    TrackEvent("_rc_fetched", std::move(parameters));
}

void AppAnalytics::TrackSyncFirebaseEvent(bool isSuccess, const std::vector<std::string>& parametersList)
{
    AnalyticsMap parameters{{"state", isSuccess ? "success" : "failed"}};
    if (isSuccess)
        parameters.Set("parameters", Join(parametersList, ", "));
    TrackEvent("sync_firebase", std::move(parameters));
}

void AppAnalytics::TrackRemoteConfigsApplyEvent(const Json& documents, std::optional<int> loadTime)
{
    Guard(
        [&]
        {
            AnalyticsMap parameters = AnalyticsMap::FromJson(documents);
            if (loadTime)
                parameters.Set("load_time", *loadTime);
            TrackEvent("remote_configs_apply", std::move(parameters));
        });
}

void AppAnalytics::TrackPromotionConfigDefault(const std::string& version, const std::string& text)
{
    TrackEvent("_rc_promo_cfg_default", {{"version", version}, {"md5", GetMD5(text)}});
}

void AppAnalytics::TrackPromotionConfigReceiveVersion(const std::string& version, const std::string& text)
{
    TrackEvent("_rc_promo_cfg_version_receive", {{"version", version}, {"md5", GetMD5(text)}});
}

void AppAnalytics::TrackPromotionConfigVersionChange(const std::string& version, const std::string& text)
{
    TrackEvent("_rc_promo_cfg_version_change", {{"version", version}, {"md5", GetMD5(text)}});
}

void AppAnalytics::TrackAdMediationConfigStateEvent(bool isSuccess, const std::string& version)
{
    TrackEvent("ad_mediation_config_state", {{"success", isSuccess}, {"version", version}});
}

void AppAnalytics::TrackEarlyTestProperty(const std::string& keyword, const std::string& value)
{
    TrackProperty(keyword, value);
    _earlyTestProperties->Set(keyword, value);
    SetAbTestGroup(value);
}

void AppAnalytics::TrackEarlyExpAssigned(
    const std::string& expId, const std::string& keyword, const std::string& variant)
{
    TrackEvent("early_exp_assigned", {{"exp_id", expId}, {"keyword", keyword}, {"variant", variant}});
}

void AppAnalytics::TrackEarlyExpSkipped(const std::string& reason, const std::string& expId)
{
    TrackEvent("early_exp_skipped", {{"reason", reason}, {"exp_id", expId}});
}
