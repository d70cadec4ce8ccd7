#pragma once

#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/attribution/IConversionDataProvider.h"

class AnalyticsPlayerSettings;
class AppAnalytics;
class GlobalEventManager;
class RemoteConfigService;

// Reports and saves what was found out about where the player came from.
class ConversionDataUserProperty : public Object
{
public:
    ConversionDataUserProperty(
        AppAnalytics& analytics, AnalyticsPlayerSettings& settings, RemoteConfigService& config,
        GlobalEventManager& events)
        : _analytics(analytics),
          _settings(settings),
          _config(config),
          _events(events)
    {
    }

    // Must be called before the attribution service starts. A source that is not known yet is reported as "unknown".
    void SendFirstInit();

    void SendConversionProperty(const ConversionPropertySetParameters& property, const std::string& previousValue);
    // Fetches the configuration again if the source is new, because the configuration may depend on it.
    void SendMediaSource(const std::string& value, const std::string& previousValue);
    void SendCampaign(const std::string& value);
    void SendAgency(const std::string& value);

    // Reports to the app metrics only.
    void SendAnalyticsEvent(const std::string& eventName, const AnalyticsMap& parameters);
    static void LogMediaSourceFlowInfo(const std::string& info);
    static void HandleMediaSourceFlowException(const std::string& info, const std::exception& exception);

private:
    AppAnalytics& _analytics;
    AnalyticsPlayerSettings& _settings;
    RemoteConfigService& _config;
    GlobalEventManager& _events;
};
