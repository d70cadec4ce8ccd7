#pragma once

#include <string>

namespace Bi
{
class BiSettings;
class IDataContainer;
class IInternalLogger;

// Applies configuration documents to the settings: the one that comes with the game, then the last one that was set.
class BiConfigService
{
public:
    // Loads both documents.
    BiConfigService(BiSettings& settings, IDataContainer& dataContainer, IInternalLogger& internalLogger);

    void LoadConfig();
    void LoadDefault();
    bool HasSavedConfig() const;
    // Applies and stores the document if it is valid; otherwise nothing changes.
    void SetConfig(const std::string& text);

private:
    bool TryParseIntoExistingConfig(const std::string& text);

    BiSettings& _settings;
    IDataContainer& _data;
    IInternalLogger& _logger;
};
}
