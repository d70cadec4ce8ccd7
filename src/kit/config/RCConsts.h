#pragma once

#include "engine/resources/TextResources.h"
#include "kit/config/ServerHosts.h"
#include "services/cloud/RemoteValue.h"

// The keys of the remote configuration with their built-in values.
class RCConsts : public Object
{
public:
    RCConsts(const TextResources& texts, const ServerHosts& hosts);

    // Adds a value; throws if the key exists already.
    void AddToDefaultJsons(const std::string& key, RemoteValue value);
    // Throws if the key does not exist.
    const RemoteValue& GetDefaultJson(const std::string& key) const;
    // Null if the key does not exist.
    const RemoteValue* TryGetDefaultJson(const std::string& key) const;
    // Adds or replaces a value.
    void SetDefaultJson(const std::string& key, RemoteValue value)
    {
        _defaults.insert_or_assign(key, std::move(value));
    }
    const std::map<std::string, RemoteValue>& GetDefaultConfig() const { return _defaults; }

    // Add the built-in documents: the first function those for all platforms, the second those for this platform only.
    void LoadAssetConfigs();
    void LoadAssetPlatformConfigs();

    static const std::vector<std::string>& BuildConfigsList();
    static const std::vector<std::string>& BuildPlatformConfigsList();

private:
    void Load(const std::vector<std::string>& addresses);

    const TextResources& _texts;
    std::map<std::string, RemoteValue> _defaults;
};
