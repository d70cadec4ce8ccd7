#include "services/crashes/CrashHandlerConfig.h"

#include "base/files/WholeFile.h"
#include "base/json/Records.h"

CrashHandlerConfigService::CrashHandlerConfigService(
    CrashHandlerSettings& settings, const std::filesystem::path& folder)
    : _settings(settings),
      _configFilePath(folder / ConfigFileName)
{
    LoadConfig();
}

void CrashHandlerConfigService::SetConfig(const std::string& text)
{
    if (TryParseIntoExistingConfig(text))
        TryWriteConfig(text);
}

bool CrashHandlerConfigService::HasSavedConfig() const
{
    std::error_code ignored;
    return std::filesystem::exists(_configFilePath, ignored);
}

void CrashHandlerConfigService::LoadConfig()
{
    LoadDefault();
    if (HasSavedConfig() && !TryParseIntoExistingConfig(ReadWholeFile(_configFilePath).value_or("")))
        TryDeleteConfig();
}

void CrashHandlerConfigService::LoadDefault()
{
    if (!TryParseIntoExistingConfig(_settings.DefaultConfig))
        ApplyDefaultConfig();
}

bool CrashHandlerConfigService::TryWriteConfig(const std::string& text) const
{
    try
    {
        WriteWholeFile(_configFilePath, text);
        return true;
    }
    catch (const std::exception&)
    {
        return false;
    }
}

void CrashHandlerConfigService::TryDeleteConfig() const
{
    std::error_code ignored;
    std::filesystem::remove(_configFilePath, ignored);
}

bool CrashHandlerConfigService::TryParseIntoExistingConfig(const std::string& text)
{
    if (text.empty())
        return false;
    try
    {
        const Json document = Json::Parse(text);
        const Json* watchdog = document.Find("anr_watchdog");
        if (!document.IsObject() || (watchdog && !watchdog->IsObject()))
            return false;
        if (watchdog)
            _settings.Config.AnrWatchdog = ReadRecord<AnrWatchdogConfig>(*watchdog);
        return true;
    }
    catch (const std::exception&)
    {
        return false;
    }
}
