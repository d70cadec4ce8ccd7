#pragma once

#include "ads/configuration/AdConfiguration.h"
#include "base/objects/Object.h"

// What the ad library needs from the game to start. All times are in seconds.
class AdSettings : public Object
{
public:
    AdSettings(
        std::string userId, double initializeRetryTimeout, double catalogSaveLifetime,
        std::optional<AdConfiguration> defaultConfig, std::optional<AdConfiguration> actualConfig, std::string apiKey);

    const std::string UserId;
    // The key for the server's catalogue of ad units. It must never reach a log or a file.
    const std::string ApiKey;
    // The wait between two attempts to start.
    const double InitializeRetryTimeout;
    // How long a saved catalogue may be used.
    const double CatalogSaveLifetime;
    // The built-in configuration. Without a valid one there are no ads.
    const std::optional<AdConfiguration> DefaultConfig;
    // The configuration in force. If it is missing or invalid at the start, the built-in one replaces it.
    std::optional<AdConfiguration> ActualConfig;

    // Returns false and changes nothing if the configuration is missing or invalid.
    bool ApplyConfig(const std::optional<AdConfiguration>& actualConfig);
    void ResetToDefault() { ActualConfig = DefaultConfig; }

    // The units of the built-in configuration, then those that only the configuration in force has.
    std::vector<std::string> GetAdUnitList() const;
    std::vector<std::string> GetAdUnitList(AdFormat format) const;
};
