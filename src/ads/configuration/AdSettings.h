#pragma once

#include "ads/configuration/AdConfiguration.h"
#include "base/objects/Object.h"

// What the game starts the ad library with. Times are seconds.
class AdSettings : public Object
{
public:
    AdSettings(
        std::string userId, double initializeRetryTimeout, double catalogSaveLifetime,
        std::optional<AdConfiguration> defaultConfig, std::optional<AdConfiguration> actualConfig, std::string apiKey);

    const std::string UserId;
    // For the catalogue of ad units. It belongs in no log and no file.
    const std::string ApiKey;
    // The wait between two attempts to start.
    const double InitializeRetryTimeout;
    // How long a saved catalogue may be used.
    const double CatalogSaveLifetime;
    // The built-in one: without a valid one there are no ads.
    const std::optional<AdConfiguration> DefaultConfig;
    // The one in force. The start puts the built-in one in the place of a missing or invalid one.
    std::optional<AdConfiguration> ActualConfig;

    // False, and nothing changes, unless it is there and valid.
    bool ApplyConfig(const std::optional<AdConfiguration>& actualConfig);
    void ResetToDefault() { ActualConfig = DefaultConfig; }

    // The units of the built-in configuration, then the further ones of that in force.
    std::vector<std::string> GetAdUnitList() const;
    std::vector<std::string> GetAdUnitList(AdFormat format) const;
};
