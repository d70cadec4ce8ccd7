#include "game/rewards/balance/ResourceBalanceConfigProvider.h"

ResourceBalanceConfigProvider::ResourceBalanceConfigProvider(
    ResourceBalancePlayerSettings& settings, const ResourceBalanceRemoteConfig& remote, ResourceBalanceLogger& logger)
    : _settings(settings),
      _logger(logger)
{
    if (GetConfigVersion() && settings.CurrentResourceBalanceConfig.Get())
        return;
    if (remote.Version())
        settings.CurrentResourceBalanceConfigVersion = remote.Version()->ToString();
    settings.CurrentResourceBalanceConfig = remote.GetConfigData();
}

std::optional<JsonConfigVersion> ResourceBalanceConfigProvider::GetConfigVersion() const
{
    const std::string text = _settings.CurrentResourceBalanceConfigVersion;
    if (text.empty())
        return {};
    try
    {
        return JsonConfigVersion(text);
    }
    catch (const std::exception&)
    {
        return {};
    }
}

ResourceBalanceConfig ResourceBalanceConfigProvider::GetConfig() const
{
    return _settings.CurrentResourceBalanceConfig.Get().value_or(ResourceBalanceConfig());
}

void ResourceBalanceConfigProvider::SetConfig(const ResourceBalanceConfig& config, const JsonConfigVersion& version)
{
    _settings.CurrentResourceBalanceConfigVersion = version.ToString();
    _settings.CurrentResourceBalanceConfig = config;
    _logger.LogResourceBalanceSetConfig(config, version.ToString());
    OnConfigChanged(config);
}

void ResourceBalanceConfigUpdater::UpdateConfig()
{
    const std::optional<JsonConfigVersion> current = _provider.GetConfigVersion();
    const std::optional<JsonConfigVersion>& remote = _remote.Version();
    if (!remote || (current && *current >= *remote))
        return;

    const ResourceBalanceConfig previous = _provider.GetConfig();
    const ResourceBalanceConfig& config = _remote.GetConfigData();
    _provider.SetConfig(config, *remote);
    _logger.LogResourceBalanceUpdateConfig(config, remote->ToString(), previous, current);
    OnConfigUpdated(config);
}
