#pragma once

#include "game/rewards/balance/ResourceBalanceLogger.h"

// The player's own copy of the configuration. It does not follow the document, but is replaced at chosen moments.
class ResourceBalanceConfigProvider : public Object
{
public:
    // At the first start it takes the document as it is.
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

// Takes the document when it is newer than the copy.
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
