#include "game/analytics/conversion/ConversionDataSetter.h"

#include "base/text/Format.h"
#include "base/text/Letters.h"

namespace
{
bool IsOrganicSource(const std::string& source)
{
    return EqualIgnoringCase(source, IConversionDataProvider::ValidOrganicName);
}
}

MediaSourceSetParameters::MediaSourceSetParameters(
    std::string ownerId, std::string referrer, std::string mediaSource, bool forceOverwrite)
    : ConversionPropertySetParameters{ConversionPropertyType::MediaSource, std::move(mediaSource), std::move(ownerId), forceOverwrite},
      Referrer(std::move(referrer))
{
}

bool MediaSourceSetParameters::IsAllowForceSave(const std::string& saved) const
{
    return IsValid() && saved != PropertyValue && (!IsOrganicSource(PropertyValue) || MediaSourceIsUndefined(saved));
}

bool MediaSourceSetParameters::IsNeedToReplaceSavedOrganic(const std::string& saved) const
{
    return !ForceOverwrite && IsValid() && IsOrganicSource(saved) && !IsOrganicSource(PropertyValue);
}

CampaignSetParameters::CampaignSetParameters(std::string ownerId, std::string campaign, bool forceOverwrite)
    : ConversionPropertySetParameters{
          ConversionPropertyType::Campaign, std::move(campaign), std::move(ownerId), forceOverwrite}
{
}

AgencySetParameters::AgencySetParameters(std::string ownerId, std::string agency, bool forceOverwrite)
    : ConversionPropertySetParameters{
          ConversionPropertyType::Agency, std::move(agency), std::move(ownerId), forceOverwrite}
{
}

void ConversionDataSetter::SetMediaSource(const MediaSourceSetParameters& source)
{
    _params.LoggerFunc(Format(
        "{0}: enqueue mediaSource={1}, forceOverwrite={2}", source.OwnerId, source.PropertyValue,
        source.ForceOverwrite));
    CacheMediaSourceSetParams(source);
    ApplyMediaSource(source);
    _params.AnalyticsEventFunc("install_referrer_info", CreateAnalyticsEventData());
}

void ConversionDataSetter::SetCampaign(const CampaignSetParameters& campaign)
{
    _params.LoggerFunc(Format(
        "{0}: enqueue campaign={1}, forceOverwrite={2}", campaign.OwnerId, campaign.PropertyValue,
        campaign.ForceOverwrite));
    ApplyCommonProperty(campaign);
}

void ConversionDataSetter::CacheMediaSourceSetParams(const MediaSourceSetParameters& source)
{
    _cachedMediaSourceParams.Set(source.OwnerId, source);
}

void ConversionDataSetter::ApplyMediaSource(const MediaSourceSetParameters& source)
{
    const std::string saved = AppliedValue(source.PropertyType);
    const bool isForced = source.ForceOverwrite && source.IsAllowForceSave(saved);
    const bool fillsGap = source.IsValid() && MediaSourceSetParameters::MediaSourceIsUndefined(saved);
    if (saved.empty() || isForced || fillsGap || source.IsNeedToReplaceSavedOrganic(saved))
        UpdateProperty(source);
}

void ConversionDataSetter::ApplyCommonProperty(const ConversionPropertySetParameters& property)
{
    const std::string saved = AppliedValue(property.PropertyType);
    const std::string& value = property.PropertyValue;
    if (saved.empty() || (property.ForceOverwrite && !value.empty() && value != saved))
        UpdateProperty(property);
}

void ConversionDataSetter::UpdateProperty(const ConversionPropertySetParameters& property)
{
    if (property.PropertyValue.empty())
        return _params.LoggerFunc(Format("{0}: discard empty {1}", property.OwnerId, property.PropertyType));
    _params.LoggerFunc(
        Format("{0}: applying {1}={2}", property.OwnerId, property.PropertyType, property.PropertyValue));
    _params.SaveAndSendToAnalyticsFunc(property, AppliedValue(property.PropertyType));
}

std::string ConversionDataSetter::AppliedValue(ConversionPropertyType type) const
{
    const IConversionDataInfoStorageProvider& storage = _params.ConversionDataInfoStorage;
    if (type == ConversionPropertyType::MediaSource)
        return storage.AppliedMediaSource();
    return type == ConversionPropertyType::Campaign ? storage.AppliedCampaign() : storage.AppliedAgency();
}

AnalyticsMap ConversionDataSetter::CreateAnalyticsEventData() const
{
    AnalyticsMap data;
    for (const auto& [owner, source] : _cachedMediaSourceParams)
        data.Set(owner, AnalyticsMap{{"referrer", source.Referrer}, {"media_source", source.PropertyValue}});
    data.Set("media_source", AppliedValue(ConversionPropertyType::MediaSource));
    return data;
}
