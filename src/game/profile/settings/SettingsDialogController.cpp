#include "game/profile/settings/SettingsDialogController.h"

#include "engine/controls/ClickArea.h"

#include "engine/layout/LayoutElement.h"
#include "engine/layout/LineGroup.h"
#include "game/analytics/AppAnalytics.h"
#include "game/profile/settings/SelectLanguageDialogControllerV2.h"
#include "game/profile/settings/SettingsRow.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/application/AppVersion.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/PlayerSoundController.h"
#include "kit/sound/SoundPlayerSettings.h"
#include "services/alarms/Alarms.h"

#include <algorithm>

namespace
{
constexpr float RowsTop = DialogHeadHeight + 16;
constexpr float ButtonHeight = 112;
// Distances from the lower edge: the version is at the bottom, the buttons are above it.
constexpr float VersionBottom = 40;
constexpr float VersionHeight = 48;
constexpr float ButtonsBottom = VersionBottom + VersionHeight + 16;

struct FeatureRow
{
    SettingsFeatureType Type;
    const char* Icon;
    const char* Title;
};
constexpr FeatureRow FeatureRows[] = {
    {SettingsFeatureType::SaveProgress, "icons/save", "Dialog.Settings.SaveProgress"},
    {SettingsFeatureType::RestoreProgress, "icons/lifebuoy", "Dialog.Settings.RestoreProgress"},
    {SettingsFeatureType::Privacy, "icons/privacy", "Dialog.Settings.Privacy"},
    {SettingsFeatureType::Mail, "icons/mail", "Dialog.Settings.Mail"},
};

// Two buttons share the width; a single one takes all of it.
Button& AddSettingsButton(Node& buttons, ButtonKind kind, const char* title)
{
    Button& button = AddButton(buttons, Place::Center({416, ButtonHeight}), kind, title);
    button.GetNode().Add<LayoutElement>(LayoutOptions{.MinWidth = 0, .Share = 1});
    return button;
}
}

SettingsDialogController& SettingsDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<SettingsDialogController>(parent, {.Title = "Dialog.Settings.Title"});
    dialog.SetSounds(AudioName::DialogSettings, AudioName::DialogOut);

    Node& rows = dialog.Panel().AddNode("Rows", Place::TopRow(0, RowsTop));
    rows.Add<VerticalGroup>(LineSettings{.Align = {0.5f, 0}, .FillsAcross = true, .FitsHeight = true});
    dialog._rows = rows;
    dialog._soundToggle = AddSwitchRow(rows, "icons/sound", "Dialog.Settings.Sound");
    dialog._musicToggle = AddSwitchRow(rows, "icons/music", "Dialog.Settings.Music");
    dialog._remindersToggle = AddSwitchRow(rows, "icons/bell", "Dialog.Settings.Reminders");
    const LinkRow language = AddLinkRow(rows, "icons/language", "Dialog.Settings.Language", 290);
    dialog._languageButton = language.Row;
    ::SetText(language.Value, "lang.Name");

    for (const auto& [type, icon, title] : FeatureRows)
        dialog._featureButtons.emplace(type, AddLinkRow(rows, icon, title).Row);
    Node& buttons = dialog.Panel().AddNode("Buttons", Place::BottomRow(ButtonHeight, ButtonsBottom, 40, 40));
    buttons.Add<HorizontalGroup>(LineSettings{.Spacing = 24});
    dialog._buttons = buttons;
    dialog._featureButtons.emplace(
        SettingsFeatureType::Exit, AddSettingsButton(buttons, Ocean, "Dialog.Settings.Exit"));
    dialog._featureButtons.emplace(
        SettingsFeatureType::DeleteAccount, AddSettingsButton(buttons, Paper, "Dialog.Settings.DeleteAccount"));

    Label& version = AddLabel(
        dialog.Panel(), Place::BottomRow(VersionHeight, VersionBottom), Style::SecondLine,
        "v " + std::string(AppVersion::Current), Colors::InkSoft);
    version.GetNode().SetName("Version");
    version.GetNode().Add<ClickArea>().OnClick.Add(&dialog, &SettingsDialogController::OnVersionClick);
    return dialog;
}

void SettingsDialogController::Construct(std::vector<ISettingsFeature*> features)
{
    _features = std::move(features);
}

void SettingsDialogController::OnInitialize()
{
    BaseDialogController::OnInitialize();
    _soundToggle->OnValueChanged.Add(this, &SettingsDialogController::OnSoundToggleStateChanges);
    _musicToggle->OnValueChanged.Add(this, &SettingsDialogController::OnMusicToggleStateChanges);
    _remindersToggle->OnValueChanged.Add(this, &SettingsDialogController::OnRemindersToggleStateChanges);
    _languageButton->OnClick.Add(this, &SettingsDialogController::OnSelectLanguageClick);
    for (const auto& [type, button] : _featureButtons)
        button->OnClick.Add(
            this,
            [type](SettingsDialogController& self)
            {
                if (ISettingsFeature* feature = self.FindFeature(type))
                    feature->Open();
            });
}

void SettingsDialogController::ShowDialog(Callback<> onComplete)
{
    UpdateDialogViews();
    BaseDialogController::ShowDialog(std::move(onComplete));
    UpdateToggles();
}

void SettingsDialogController::UpdateDialogViews()
{
    _remindersToggle->GetNode().Parent()->SetActive(_alarms && _alarms->IsAvailable() == true);
    for (const auto& [type, button] : _featureButtons)
        button->GetNode().SetActive(FindFeature(type) != nullptr);
    const auto countShown = [](const Node& group)
    {
        const auto& items = group.Children();
        return std::count_if(items.begin(), items.end(), [](const auto& item) { return item->IsActive(); });
    };
    const float buttonsHeight = countShown(*_buttons) > 0 ? ButtonHeight + 16 : 0;
    const float height = RowsTop + SettingsRowHeight * float(countShown(*_rows)) + buttonsHeight + ButtonsBottom;
    Panel().SetSize({Panel().Size().X, height});
}

ISettingsFeature* SettingsDialogController::FindFeature(SettingsFeatureType type) const
{
    const auto found = std::find_if(
        _features.begin(), _features.end(),
        [type](const ISettingsFeature* feature) { return feature->Type() == type && feature->IsAvailable(); });
    return found == _features.end() ? nullptr : *found;
}

void SettingsDialogController::CloseDialogByManager(Callback<> onComplete)
{
    _router->SwitchView(RouterElementType::MainMenu);
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
}

void SettingsDialogController::UpdateToggles()
{
    _soundToggle->SetOn(!_settings->IsSoundMuted);
    _musicToggle->SetOn(!_settings->IsMusicMuted);
    _remindersToggle->SetOn(AreRemindersAllowed());
}

bool SettingsDialogController::AreRemindersAllowed() const
{
    return _alarms && _alarms->IsAllowed() == true;
}

// UpdateToggles turns this switch as well; only a change by the player counts as an answer.
void SettingsDialogController::OnRemindersToggleStateChanges(bool isOn)
{
    if (isOn != AreRemindersAllowed())
        _alarms->SetAllowed(isOn);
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

void SettingsDialogController::OnVersionClick()
{
    if (ISettingsFeature* panel = FindFeature(SettingsFeatureType::CheatPanel))
        panel->Open();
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
