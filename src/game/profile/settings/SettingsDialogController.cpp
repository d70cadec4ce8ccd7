#include "game/profile/settings/SettingsDialogController.h"

#include "engine/layout/LineGroup.h"
#include "game/analytics/AppAnalytics.h"
#include "game/app/AppVersion.h"
#include "game/dialogs/AddDialog.h"
#include "game/dialogs/DialogsManager.h"
#include "game/profile/settings/SelectLanguageDialogControllerV2.h"
#include "game/profile/settings/SettingsRow.h"
#include "game/screens/router/GameRouterController.h"
#include "game/sound/PlayerSoundController.h"

SettingsDialogController& SettingsDialogController::Build(Node& parent)
{
    constexpr float rowsTop = DialogHeadHeight + 16;
    constexpr float rowsHeight = 3 * SettingsRowHeight;
    constexpr float versionHeight = 48;
    auto& dialog = AddDialog<SettingsDialogController>(
        parent, {.Title = "Dialog.Settings.Title", .Height = rowsTop + rowsHeight + 16 + versionHeight + 40});
    dialog.SetSounds(AudioName::DialogSettings, AudioName::DialogOut);

    Node& rows = dialog.Panel().AddNode("Rows", Place::TopRow(rowsHeight, rowsTop));
    rows.Add<VerticalGroup>(LineSettings{.Align = {0.5f, 0}, .FillsAcross = true});
    dialog._soundToggle = AddSwitchRow(rows, "icons/sound", "Dialog.Settings.Sound");
    dialog._musicToggle = AddSwitchRow(rows, "icons/music", "Dialog.Settings.Music");
    const LinkRow language = AddLinkRow(rows, "icons/language", "Dialog.Settings.Language");
    dialog._languageButton = language.Row;
    ::SetText(language.Value, "lang.Name");

    AddLabel(
        dialog.Panel(), Place::BottomRow(versionHeight, 40), Style::SecondLine, "v " + std::string(AppVersion::Current),
        Colors::InkSoft)
        .GetNode()
        .SetName("Version");
    return dialog;
}

void SettingsDialogController::Construct(
    GameRouterController& router, PlayerSettings& player, PlayerSoundController& sounds, LocalizationUtils& texts,
    AppAnalytics& analytics)
{
    _router = &router;
    _player = &player;
    _playerSounds = &sounds;
    _texts = &texts;
    _analytics = &analytics;
}

void SettingsDialogController::OnInitialize()
{
    BaseDialogController::OnInitialize();
    _soundToggle->OnValueChanged.Add(this, &SettingsDialogController::OnSoundToggleStateChanges);
    _musicToggle->OnValueChanged.Add(this, &SettingsDialogController::OnMusicToggleStateChanges);
    _languageButton->OnClick.Add(this, &SettingsDialogController::OnSelectLanguageClick);
}

void SettingsDialogController::ShowDialog(Callback<> onComplete)
{
    BaseDialogController::ShowDialog(std::move(onComplete));
    UpdateToggles();
}

void SettingsDialogController::CloseDialogByManager(Callback<> onComplete)
{
    _router->SwitchView(RouterElementType::MainMenu);
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
}

void SettingsDialogController::UpdateToggles()
{
    _soundToggle->SetOn(!_player->IsSoundMuted);
    _musicToggle->SetOn(!_player->IsMusicMuted);
}

void SettingsDialogController::OnSoundToggleStateChanges(bool isOn)
{
    _playerSounds->SetEnableSounds(isOn);
    _analytics->TrackSoundEnableChange(isOn);
}

void SettingsDialogController::OnMusicToggleStateChanges(bool isOn)
{
    _playerSounds->SetEnableMusic(isOn);
    _analytics->TrackMusicEnableChange(isOn);
}

void SettingsDialogController::OnSelectLanguageClick()
{
    Dialogs().ShowDialog<SelectLanguageDialogControllerV2>().SetOnSelectAction(
        {this, &SettingsDialogController::OnLocaleSelected});
}

void SettingsDialogController::OnLocaleSelected(const std::string& locale)
{
    const std::string previous = _texts->GetLocaleName();
    if (locale == previous)
        return;
    _texts->SetLocaleName(locale);
    _analytics->TrackLanguageChange(previous, locale);
}
