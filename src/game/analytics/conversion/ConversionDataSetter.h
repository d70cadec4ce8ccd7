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
    // A forced value replaces any other, but "Organic" none that is defined.
    bool IsAllowForceSave(const std::string& saved) const;
    // The referrer knows better than "Organic".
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
    explicit ConversionDataSetter(const ConversionDataProviderParams& game) : _game(game) {}

    // Reports what each owner has said, also when nothing is applied.
    void SetMediaSource(const MediaSourceSetParameters& source);
    void SetCampaign(const CampaignSetParameters& campaign);
    void SetAgency(const AgencySetParameters& agency) { ApplyCommonProperty(agency); }
    // Only for the next report.
    void CacheMediaSourceSetParams(const MediaSourceSetParameters& source);

private:
    void ApplyMediaSource(const MediaSourceSetParameters& source);
    void ApplyCommonProperty(const ConversionPropertySetParameters& property);
    void UpdateProperty(const ConversionPropertySetParameters& property);
    std::string AppliedValue(ConversionPropertyType type) const;
    AnalyticsMap CreateAnalyticsEventData() const;

    const ConversionDataProviderParams& _game;
    // The last one of each owner.
    OrderedMap<std::string, MediaSourceSetParameters> _cachedMediaSourceParams;
};
