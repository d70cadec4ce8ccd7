#include "bi/BiConfigService.h"

#include "base/json/Archive.h"
#include "bi/BiSettings.h"
#include "bi/data/BiSavedKeys.h"
#include "bi/data/IDataContainer.h"
#include "bi/IInternalLogger.h"

namespace Bi
{
namespace
{
// Settings that the document does not mention keep their values. Only the events are cleared first, because a document
// always lists all of them.
BiConfig WithDocument(BiConfig config, const Json& document)
{
    if (!document.IsObject())
        throw FormatError("a configuration document is an object");
    config.EventList.clear();
    config.EventMap.Clear();
    Archive archive(document);
    Archived::ReadOrWrite(archive, config);
    return config;
}

void ValidateConfigValues(BiConfig& config, const BiConfig& defaults)
{
    if (config.SingleRequestUrl.empty())
        config.SingleRequestUrl = defaults.SingleRequestUrl;
    if (config.BatchRequestUrl.empty())
        config.BatchRequestUrl = defaults.BatchRequestUrl;
}
}

BiConfigService::BiConfigService(BiSettings& settings, IDataContainer& dataContainer, IInternalLogger& internalLogger)
    : _settings(settings),
      _data(dataContainer),
      _logger(internalLogger)
{
    LoadConfig();
}

bool BiConfigService::HasSavedConfig() const
{
    return _data.Has(BiSavedKeys::Config);
}

void BiConfigService::LoadDefault()
{
    if (TryParseIntoExistingConfig(_settings.DefaultConfig))
        _logger.Log(LogTag::System, "Load default config");
}

void BiConfigService::LoadConfig()
{
    LoadDefault();
    if (!HasSavedConfig())
        return;
    if (TryParseIntoExistingConfig(_data.GetString(BiSavedKeys::Config, "")))
        _logger.Log(LogTag::System, "Load cached config");
    else
        _data.Delete(BiSavedKeys::Config);
}

void BiConfigService::SetConfig(const std::string& text)
{
    if (text.empty() || !TryParseIntoExistingConfig(text))
        return;
    _logger.Log(LogTag::System, "Config apply");
    _data.SetString(BiSavedKeys::Config, text);
    _data.Save();
}

bool BiConfigService::TryParseIntoExistingConfig(const std::string& text)
{
    return _logger.Try(
        [&]
        {
            _settings.Config = WithDocument(_settings.Config, Json::Parse(text));
            ValidateConfigValues(_settings.Config, BiConfig::GetDefault(_settings.Host));
        });
}
}
