#include "game/profile/settings/SelectLanguageDialogControllerV2.h"

#include "game/profile/settings/LanguageToggleView.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/languages/LanguageHelper.h"
#include "kit/texts/languages/LocaleNames.h"
#include "kit/texts/LocalizationController.h"

SelectLanguageDialogControllerV2& SelectLanguageDialogControllerV2::Build(Node& parent)
{
    constexpr float infoHeight = 104;
    constexpr float top = DialogHeadHeight + infoHeight + 48;
    constexpr float height = 104;
    constexpr float step = height + 12;
    auto& dialog = AddDialog<SelectLanguageDialogControllerV2>(
        parent, {.Title = "Dialog.SelectLanguage.Title",
                 .Height = top + step * float(LocaleNames.size()) + 36,
                 .ClosesOnBackgroundClick = false});
    AddParagraph(dialog.Panel(), Place::Top({824, infoHeight}, DialogHeadHeight + 24), "Dialog.SelectLanguage.Info");
    dialog._toggleGroup = dialog.Panel().Add<ToggleGroup>();
    float y = top;
    for (const std::string_view locale : LocaleNames)
    {
        Toggle& toggle = LanguageToggleView::AddTo(dialog.Panel(), Place::TopRow(height, y, 40, 40));
        toggle.GetNode().SetName(std::string(locale));
        dialog._toggleGroup->Add(toggle);
        dialog._languageButtons.emplace(locale, toggle);
        y += step;
    }
    return dialog;
}

void SelectLanguageDialogControllerV2::OnInitialize()
{
    BaseDialogController::OnInitialize();
    for (const auto& [locale, toggle] : _languageButtons)
        toggle->Find<LanguageToggleView>()->SetName(_texts->Get("lang.Name", LanguageHelper::GetLanguage(locale)));
}

void SelectLanguageDialogControllerV2::OnSetup()
{
    const std::string current = _player->LocaleName;
    for (const auto& [locale, toggle] : _languageButtons)
    {
        toggle->SetOn(locale == current);
        toggle->Find<LanguageToggleView>()->SetSelected(locale == current);
    }
    // Listens only now, because the calls of SetOn above would count as a choice.
    for (const auto& [locale, toggle] : _languageButtons)
        toggle->OnValueChanged.Add(
            this, [locale](SelectLanguageDialogControllerV2& self, bool isOn) { self.OnLocaleSelect(isOn, locale); });
}

void SelectLanguageDialogControllerV2::OnReset()
{
    for (const auto& [locale, toggle] : _languageButtons)
        toggle->OnValueChanged.RemoveAll(this);
    _onLanguageSelectDelegate = {};
}

void SelectLanguageDialogControllerV2::OnLocaleSelect(bool isOn, const std::string& locale)
{
    _languageButtons.at(locale)->Find<LanguageToggleView>()->SetSelected(isOn);
    if (isOn)
        _onLanguageSelectDelegate(locale);
    CloseDialog();
}
