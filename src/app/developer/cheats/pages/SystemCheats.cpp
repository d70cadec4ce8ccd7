#include "app/developer/cheats/CheatPages.h"

#include "app/developer/cheats/system/FrameRateCounter.h"
#include "app/developer/cheats/system/MobileConsole.h"
#include "base/text/Numbers.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/levels/selection/LuaLogger.h"
#include "kit/player/DebugPlayerSettings.h"
#include "services/crashes/CrashSimulator.h"

#include <cmath>

class SystemCheatsView : public CheatsView<FrameRateCounter, DebugPlayerSettings, AnalyticsPlayerSettings>
{
public:
    void Initialize() override
    {
        auto& debug = Use<DebugPlayerSettings>();
        auto& analytics = Use<AnalyticsPlayerSettings>();
        Rows().Switch(
            "FrameRate", "Frames a second", false, [this](bool isOn) { Use<FrameRateCounter>().SetShown(isOn); });
        Rows().Switch(
            "PlayerSync", "Sync the player's settings", debug.IsSyncPlayerSetting,
            [&debug](bool isOn) { debug.IsSyncPlayerSetting = isOn; });
        Rows().Switch(
            "EngineLog", "The game's log", debug.EnabledEngineLogger(),
            [&debug](bool isOn) { debug.SetEnabledEngineLogger(isOn); });
        Rows().Switch(
            "AnalyticsLog", "Log reports, from the next start", analytics.IsLogAnalytics,
            [&analytics](bool isOn) { analytics.IsLogAnalytics = isOn; });
    }
};

class ConsoleCheatView : public CheatsView<MobileConsole>
{
public:
    void Initialize() override
    {
        Use<MobileConsole>().DefaultFontAsset = Style::TileText;
        _button = Rows().Action("Console", "The newest lines of the log", ButtonText(), [this] { Flip(); });
    }

private:
    std::string ButtonText() const { return _isVisible ? "Hide console" : "Show console"; }

    void Flip()
    {
        _isVisible = !_isVisible;
        Use<MobileConsole>().SetVisible(_isVisible);
        _button->Find<ButtonLook>()->SetText(ButtonText());
    }

    Ref<Button> _button;
    bool _isVisible = false;
};

class LuaLogCheatView : public CheatsView<LuaLogger>
{
public:
    void Initialize() override
    {
        _log = Rows().Switch(
            "Log", "Log the input and answers of scripts", false,
            [this](bool isOn) { Use<LuaLogger>().IsEnabled = isOn; });
    }

    void Setup() override { _log->SetOn(Use<LuaLogger>().IsEnabled); }

private:
    Ref<Toggle> _log;
};

class CrashEmulateCheatsView : public CheatsView<CrashSimulator>
{
public:
    void Initialize() override
    {
        Rows().Action("Crash", "At once", "Crash", [this] { Use<CrashSimulator>().ForceCrash(); });
        Rows()
            .Field(
                "Hang", "For seconds", [this](InputField& field) { Hang(field); }, "Hang")
            .SetText(NumberText(DefaultAnrDurationSec));
        Rows().Action("Kill", "In ten seconds", "Kill", [this] { Use<CrashSimulator>().ForceSignaledKill(10'000); });
    }

private:
    static constexpr double DefaultAnrDurationSec = 5;
    static constexpr double MinAnrDurationSec = 0.1;
    static constexpr double MaxAnrDurationSec = 120;

    void Hang(InputField& field)
    {
        const std::optional<double> seconds = CheatInput::NumberWithComma(field.Text());
        if (seconds && *seconds >= MinAnrDurationSec && *seconds <= MaxAnrDurationSec)
            Use<CrashSimulator>().ForceAnr(int(std::nearbyint(*seconds * 1000)));
        else
            PlayErrorAnimation(field);
    }
};

void AddSystemCheats(CheatDialogPage& page)
{
    page.AddView<SystemCheatsView>("System");
    page.AddView<ConsoleCheatView>("Console");
    page.AddView<LuaLogCheatView>("Scripts");
    page.AddView<CrashEmulateCheatsView>("Crashes");
}
