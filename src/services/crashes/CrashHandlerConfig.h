#pragma once

#include "base/json/Archive.h"

#include <filesystem>

// Members that a document does not contain are false or 0.
struct AnrWatchdogConfig
{
    bool Enabled = false;
    int TimeoutMs = 0;
    bool RelaunchOnDetect = false;

    static AnrWatchdogConfig GetDefault() { return {.Enabled = true, .TimeoutMs = 4800}; }

    void Fields(Archive& a)
    {
        a("enabled", Enabled);
        a("timeout_ms", TimeoutMs);
        a("relaunch_on_detect", RelaunchOnDetect);
    }
};

struct CrashHandlerConfig
{
    AnrWatchdogConfig AnrWatchdog = AnrWatchdogConfig::GetDefault();

    static CrashHandlerConfig GetDefault() { return {}; }
};

struct CrashHandlerSettings
{
    CrashHandlerConfig Config;
    // A document that comes with the game; it may be empty.
    std::string DefaultConfig;
};

// Keeps the handlers' configuration in a file of its own: it is needed before the game has read anything.
class CrashHandlerConfigService
{
public:
    static constexpr const char* ConfigFileName = "crash_handler_config.json";

    CrashHandlerConfigService(CrashHandlerSettings& settings, const std::filesystem::path& folder);

    // Ignores a text that is not a valid configuration.
    void SetConfig(const std::string& text);
    bool HasSavedConfig() const;

private:
    void LoadConfig();
    void LoadDefault();
    void ApplyDefaultConfig() { _settings.Config = CrashHandlerConfig::GetDefault(); }
    bool TryWriteConfig(const std::string& text) const;
    void TryDeleteConfig() const;
    bool TryParseIntoExistingConfig(const std::string& text);

    CrashHandlerSettings& _settings;
    const std::filesystem::path _configFilePath;
};
