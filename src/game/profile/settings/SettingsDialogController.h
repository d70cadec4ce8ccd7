#pragma once

#include "game/profile/settings/ISettingsFeature.h"
#include "kit/dialogs/BaseDialogController.h"
#include "kit/texts/LocalizationUtils.h"

#include <map>

class Alarms;
class AppAnalytics;
class GameRouterController;
class PlayerSoundController;
class SoundPlayerSettings;
class Toggle;

// Sounds, music and language, what features add to them, and the version of the game.
class SettingsDialogController : public BaseDialogController
{
public:
    static SettingsDialogController& Build(Node& parent);
    void Construct(std::vector<ISettingsFeature*> features);

    void OnInitialize() override;
    // Shows what is available now.
    void UpdateDialogViews();
    void SetFeatureInteractable(SettingsFeatureType type, bool isOn)
    {
        _featureButtons.at(type)->SetInteractable(isOn);
    }

protected:
    void ShowDialog(Callback<> onComplete) override;
    // Also returns to the main menu.
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    // Sets the switches to the current values. A switch that changes here is reported as if the player had tapped it.
    void UpdateToggles();
    void OnSoundToggleStateChanges(bool isOn);
    void OnMusicToggleStateChanges(bool isOn);
    void OnRemindersToggleStateChanges(bool isOn);
    bool AreRemindersAllowed() const;
    void OnSelectLanguageClick();
    // Opens the developer panel if it is available.
    void OnVersionClick();
    void OnLocaleSelected(const std::string& locale);
    // Null while it is not available.
    ISettingsFeature* FindFeature(SettingsFeatureType type) const;

    Service<GameRouterController> _router;
    Service<SoundPlayerSettings> _settings;
    Service<PlayerSoundController> _playerSounds;
    Service<LocalizationUtils> _texts;
    Service<AppAnalytics> _analytics;
    std::vector<ISettingsFeature*> _features;
    OptionalService<Alarms> _alarms;
    Ref<Toggle> _soundToggle;
    Ref<Toggle> _musicToggle;
    Ref<Toggle> _remindersToggle;
    Ref<Button> _languageButton;
    Ref<Node> _rows;
    Ref<Node> _buttons;
    std::map<SettingsFeatureType, Ref<Button>> _featureButtons;
};
