#include "app/developer/cheats/CheatPages.h"

#include "app/developer/autoplay/AutoCompleteRunner.h"
#include "base/text/Numbers.h"

#include <algorithm>

class AutoCompleteCheatView : public CheatsView<AutoCompleteState>
{
public:
    void Initialize() override
    {
        bool& isEnabled = Use<AutoCompleteState>().IsEnabled;
        Rows().Switch(
            "Enabled", "Main levels have the button \"Auto\"", isEnabled,
            [&isEnabled](bool isOn) { isEnabled = isOn; });
    }
};

// Changes take effect with "Apply". A field that cannot be read flashes; all others are applied.
class MainGameAutoCompleteCheatView : public CheatsView<MainGameAutoCompleteConfig>
{
public:
    void Initialize() override
    {
        auto& config = Use<MainGameAutoCompleteConfig>();
        AddScreenshots("LevelScreenshots", "Screenshots of levels", config.ContinueMainGameTaskSettings);
        AddScreenshots("DialogScreenshots", "Screenshots of dialogs", config.CloseDialogTaskSettings);
        AddScreenshots("TutorialScreenshots", "Screenshots of tutorials", config.CloseTutorialsTaskSettings);
        AddSeconds("StartDelay", "Seconds at the start", config.SelectWordsTaskSettings.StartDelay);
        AddSeconds("WordInterval", "Between words", config.SelectWordsTaskSettings.WordSelectInterval);
        AddSeconds("LetterInterval", "Between letters", config.SelectWordsTaskSettings.CharacterSelectInterval);
        AddSeconds("HintInterval", "Between helpers", config.HintUseTaskSettings.HintUseInterval);
        AddHint(HintType::Hint1, "Use the sea horse");
        AddHint(HintType::Hint2, "Use the crab");
        AddHint(HintType::Hint3, "Use the jellyfish");
        Rows().Action("All", "", "Apply", [this] { Apply(); });
    }

private:
    void AddScreenshots(const std::string& name, const std::string& label, ScreenshotTaskSettings& settings)
    {
        _screenshots.emplace_back(Rows().Switch(name, label, settings.IsScreenshotEnabled), &settings);
    }

    void AddSeconds(const std::string& name, const std::string& label, float& seconds)
    {
        _seconds.emplace_back(Rows().Field(name, label), &seconds).first->SetText(NumberText(seconds));
    }

    void AddHint(HintType type, const std::string& label)
    {
        _hints.emplace_back(Rows().Switch(EnumName(type), label, std::ranges::count(HintTypes(), type) > 0), type);
    }

    std::vector<HintType>& HintTypes() const { return Use<MainGameAutoCompleteConfig>().HintUseTaskSettings.HintTypes; }

    void Apply()
    {
        for (const auto& [toggle, settings] : _screenshots)
            settings->IsScreenshotEnabled = toggle->IsOn();
        for (const auto& [field, seconds] : _seconds)
        {
            if (const auto value = CheatInput::Number(field->Text()); value && *value >= 0)
                *seconds = float(*value);
            else
                PlayErrorAnimation(*field);
        }
        HintTypes().clear();
        for (const auto& [toggle, type] : _hints)
            if (toggle->IsOn())
                HintTypes().push_back(type);
    }

    std::vector<std::pair<Ref<Toggle>, ScreenshotTaskSettings*>> _screenshots;
    std::vector<std::pair<Ref<InputField>, float*>> _seconds;
    std::vector<std::pair<Ref<Toggle>, HintType>> _hints;
};

void AddAutoPlayCheats(CheatDialogPage& page)
{
    page.AddView<AutoCompleteCheatView>("Robot");
    page.AddView<MainGameAutoCompleteCheatView>("How it plays");
}
