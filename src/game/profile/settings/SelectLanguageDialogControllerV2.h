#pragma once

#include "kit/dialogs/BaseDialogController.h"

#include <map>

class LocalizationController;
class PlayerSettings;
class Toggle;
class ToggleGroup;

// Lists the languages of the game and tells its opener which one the player picks.
class SelectLanguageDialogControllerV2 : public BaseDialogController
{
public:
    static SelectLanguageDialogControllerV2& Build(Node& parent);

    // Call this right after opening the dialog. The action receives the name of the locale.
    void SetOnSelectAction(Callback<std::string> action) { _onLanguageSelectDelegate = std::move(action); }

    void OnInitialize() override;
    void OnSetup() override;
    void OnReset() override;

private:
    void OnLocaleSelect(bool isOn, const std::string& locale);

    Service<PlayerSettings> _player;
    Service<const LocalizationController> _texts;
    Ref<ToggleGroup> _toggleGroup;
    // By locale.
    std::map<std::string, Ref<Toggle>> _languageButtons;
    Callback<std::string> _onLanguageSelectDelegate;
};
