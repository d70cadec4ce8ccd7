#pragma once

#include "base/enums/Enum.h"
#include "base/objects/Object.h"

#include <string>

ENUM(ConversionPropertyType, MediaSource = 0, Campaign = 1, Agency = 2)

// Something that was found out about where the player came from.
struct ConversionPropertySetParameters
{
    ConversionPropertyType PropertyType = ConversionPropertyType::MediaSource;
    // Never empty when it is applied.
    std::string PropertyValue;
    std::string OwnerId;
    bool ForceOverwrite = false;
};

// Stores the attribution service's data for the provider, and tells it which values the game has applied.
class IConversionDataInfoStorageProvider
{
public:
    virtual ~IConversionDataInfoStorageProvider() = default;

    virtual std::string AfConversionData() const = 0;
    virtual void SetAfConversionData(const std::string& data) = 0;
    virtual std::string AfMediaSource() const = 0;
    virtual void SetAfMediaSource(const std::string& source) = 0;
    virtual std::string AppliedMediaSource() const = 0;
    virtual std::string AppliedCampaign() const = 0;
    virtual std::string AppliedAgency() const = 0;
};

// Works out which advertisement brought the player, from the attribution service's data and the store's referrer.
class IConversionDataProvider
{
public:
    // The source of a player who came without an advertisement.
    static constexpr const char* ValidOrganicName = "Organic";

    virtual ~IConversionDataProvider() = default;

    virtual void CachePlayInstallReferrer() = 0;
    // Looks at the referrer again, with the sources that the configuration names now.
    virtual void HandleSyncRemoteConfig() = 0;
    virtual void OnConversionDataSuccess(const std::string& data) = 0;
    virtual void OnConversionDataFailure(const std::string& error) = 0;
};
