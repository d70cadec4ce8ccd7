#pragma once

#include "kit/dialogs/BaseDialogController.h"

#include <map>

class LocalizationController;
class PlayerSettings;

// Shows the languages as plain buttons with one tick. Unlike SelectLanguageDialogControllerV2, which the settings open,
// it stays open after a choice. Nothing opens it yet.
class SelectLanguageDialogController : public BaseDialogController
{
public:
    static SelectLanguageDialogController& Build(Node& parent);

    // Call this right after opening the dialog. The action receives the name of the locale.
    void SetupDialog(Callback<std::string> action);

    void OnInitialize() override;

private:
    void OnLanguageSelect(const std::string& locale) { _onLanguageSelectDelegate(locale); }

    Service<PlayerSettings> _player;
    Service<const LocalizationController> _texts;
    // By locale.
    std::map<std::string, Ref<Button>> _languageButtons;
    Ref<Node> _checkmark;
    Callback<std::string> _onLanguageSelectDelegate;
};
