#pragma once

#include <string>

namespace Bi
{
class BiSettings;
class IDataContainer;
class IInternalLogger;

// Lays configuration documents over the settings: the one that comes with the game, then the last one that was set.
class BiConfigService
{
public:
    // Loads both.
    BiConfigService(BiSettings& settings, IDataContainer& dataContainer, IInternalLogger& internalLogger);

    void LoadConfig();
    void LoadDefault();
    bool HasSavedConfig() const;
    // Applies and stores a valid document; any other changes nothing.
    void SetConfig(const std::string& text);

private:
    bool TryParseIntoExistingConfig(const std::string& text);

    BiSettings& _settings;
    IDataContainer& _data;
    IInternalLogger& _logger;
};
}
