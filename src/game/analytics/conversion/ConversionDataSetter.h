#pragma once

#include "game/analytics/conversion/ConversionDataProviderParams.h"

struct MediaSourceSetParameters : ConversionPropertySetParameters
{
    static constexpr const char* Unknown = "unknown";

    MediaSourceSetParameters(std::string ownerId, std::string referrer, std::string mediaSource, bool forceOverwrite);

    // The text that the value was found in.
    std::string Referrer;

    static bool MediaSourceIsUndefined(const std::string& saved) { return saved.empty() || saved == Unknown; }
    bool IsValid() const { return !MediaSourceIsUndefined(PropertyValue); }
    // A forced value replaces any other one, except that "Organic" never replaces a known source.
    bool IsAllowForceSave(const std::string& saved) const;
    // The store's referrer may replace "Organic" with a more precise source.
    bool IsNeedToReplaceSavedOrganic(const std::string& saved) const;
};

struct CampaignSetParameters : ConversionPropertySetParameters
{
    CampaignSetParameters(std::string ownerId, std::string campaign, bool forceOverwrite);
};

struct AgencySetParameters : ConversionPropertySetParameters
{
    AgencySetParameters(std::string ownerId, std::string agency, bool forceOverwrite);
};

// Decides which of the values that attribution and referrer bring are applied.
class ConversionDataSetter
{
public:
    explicit ConversionDataSetter(const ConversionDataProviderParams& params) : _params(params) {}

    // Always reports the latest source from each owner, even if nothing is applied.
    void SetMediaSource(const MediaSourceSetParameters& source);
    void SetCampaign(const CampaignSetParameters& campaign);
    void SetAgency(const AgencySetParameters& agency) { ApplyCommonProperty(agency); }
    // Remembers the source for the next report without applying it.
    void CacheMediaSourceSetParams(const MediaSourceSetParameters& source);

private:
    void ApplyMediaSource(const MediaSourceSetParameters& source);
    void ApplyCommonProperty(const ConversionPropertySetParameters& property);
    void UpdateProperty(const ConversionPropertySetParameters& property);
    std::string AppliedValue(ConversionPropertyType type) const;
    AnalyticsMap CreateAnalyticsEventData() const;

    const ConversionDataProviderParams& _params;
    // The latest source from each owner.
    OrderedMap<std::string, MediaSourceSetParameters> _cachedMediaSourceParams;
};
