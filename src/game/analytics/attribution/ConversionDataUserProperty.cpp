#include "game/analytics/attribution/ConversionDataUserProperty.h"

#include "base/log/Dbg.h"
#include "base/log/GameExceptions.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/config/RemoteConfigService.h"

namespace
{
// The cloud needs a moment until it knows the new property.
constexpr int MediaSourceFetchDelayMilliseconds = 1000;
}

void ConversionDataUserProperty::SendFirstInit()
{
    const std::string source = _settings.MediaSource;
    if (source.empty())
        return _analytics.TrackMediaSource("unknown");
    if (source != "organic")
        return;
    _analytics.TrackMediaSource(IConversionDataProvider::ValidOrganicName);
    _settings.MediaSource = IConversionDataProvider::ValidOrganicName;
}

void ConversionDataUserProperty::SendConversionProperty(
    const ConversionPropertySetParameters& property, const std::string& previousValue)
{
    switch (property.PropertyType)
    {
    case ConversionPropertyType::MediaSource:
        return SendMediaSource(property.PropertyValue, previousValue);
    case ConversionPropertyType::Campaign:
        return SendCampaign(property.PropertyValue);
    case ConversionPropertyType::Agency:
        return SendAgency(property.PropertyValue);
    }
}

void ConversionDataUserProperty::SendMediaSource(const std::string& value, const std::string& previousValue)
{
    _analytics.TrackMediaSource(value);
    if (value == previousValue)
        return;
    _analytics.TrackMediaSourceReceivedEvent(value);
    _settings.MediaSource = value;
    _config.FetchDataAsync(MediaSourceFetchDelayMilliseconds);
    _events.OnMediaSourceChanged(value);
}

void ConversionDataUserProperty::SendCampaign(const std::string& value)
{
    _analytics.TrackCampaign(value);
    _settings.Campaign = value;
}

void ConversionDataUserProperty::SendAgency(const std::string& value)
{
    _analytics.TrackAgency(value);
    _settings.Agency = value;
}

void ConversionDataUserProperty::SendAnalyticsEvent(const std::string& eventName, const AnalyticsMap& parameters)
{
    _analytics.TrackAppMetricaEvent(eventName, parameters);
}

void ConversionDataUserProperty::LogMediaSourceFlowInfo(const std::string& info)
{
    Dbg::Log("[MediaSourceTracker]", info);
}

void ConversionDataUserProperty::HandleMediaSourceFlowException(
    const std::string& info, const std::exception& exception)
{
    Dbg::LogException(KV_AnalyticsHelperException(info, exception));
}
