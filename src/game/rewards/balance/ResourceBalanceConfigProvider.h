#pragma once

#include "game/rewards/balance/ResourceBalanceLogger.h"

// The player's own copy of the configuration. A new document does not change it until ResourceBalanceConfigUpdater
// replaces the copy.
class ResourceBalanceConfigProvider : public Object
{
public:
    // Copies the document at the first start.
    ResourceBalanceConfigProvider(
        ResourceBalancePlayerSettings& settings, const ResourceBalanceRemoteConfig& remote,
        ResourceBalanceLogger& logger);

    Event<ResourceBalanceConfig> OnConfigChanged;

    std::optional<JsonConfigVersion> GetConfigVersion() const;
    ResourceBalanceConfig GetConfig() const;
    void SetConfig(const ResourceBalanceConfig& config, const JsonConfigVersion& version);

private:
    ResourceBalancePlayerSettings& _settings;
    ResourceBalanceLogger& _logger;
};

// Replaces the player's copy if the document is newer.
class ResourceBalanceConfigUpdater : public Object
{
public:
    ResourceBalanceConfigUpdater(
        ResourceBalanceConfigProvider& provider, const ResourceBalanceRemoteConfig& remote,
        ResourceBalanceLogger& logger)
        : _provider(provider),
          _remote(remote),
          _logger(logger)
    {
    }

    Event<ResourceBalanceConfig> OnConfigUpdated;

    void UpdateConfig();

private:
    ResourceBalanceConfigProvider& _provider;
    const ResourceBalanceRemoteConfig& _remote;
    ResourceBalanceLogger& _logger;
};
