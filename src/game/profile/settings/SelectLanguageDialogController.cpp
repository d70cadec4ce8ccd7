#include "game/profile/settings/SelectLanguageDialogController.h"

#include "kit/dialogs/AddDialog.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/languages/LanguageHelper.h"
#include "kit/texts/languages/LocaleNames.h"
#include "kit/texts/LocalizationController.h"

SelectLanguageDialogController& SelectLanguageDialogController::Build(Node& parent)
{
    constexpr float step = 116;
    float y = DialogHeadHeight + 32;
    auto& dialog = AddDialog<SelectLanguageDialogController>(
        parent, {.Title = "Dialog.SelectLanguage.Title", .Height = y + step * float(LocaleNames.size()) + 36});
    for (const std::string_view locale : LocaleNames)
    {
        Node& row =
            AddImage(dialog.Panel(), Place::TopRow(104, y, 40, 40), "panels/plain", Colors::TileWater).GetNode();
        row.SetName(std::string(locale));
        AddLabel(row, Place::Fill(88, 0, 88, 0), Style::RowLabel);
        dialog._languageButtons.emplace(locale, row.Add<Button>());
        y += step;
    }
    dialog._checkmark =
        AddImage(dialog.Panel(), Place::Right({56, 56}, 28), "glyphs/check", Colors::KelpDeep).GetNode();
    dialog._checkmark->SetActive(false);
    return dialog;
}

void SelectLanguageDialogController::OnInitialize()
{
    BaseDialogController::OnInitialize();
    for (const auto& [locale, button] : _languageButtons)
    {
        button->GetNode().FindInSubtree<Label>()->SetText(
            _texts->Get("lang.Name", LanguageHelper::GetLanguage(locale)));
        button->OnClick.Add(this, [locale](SelectLanguageDialogController& self) { self.OnLanguageSelect(locale); });
    }
}

void SelectLanguageDialogController::SetupDialog(Callback<std::string> action)
{
    _onLanguageSelectDelegate = std::move(action);
    for (const auto& [locale, button] : _languageButtons)
    {
        const bool isCurrent = _player->LocaleName == locale;
        button->Find<Image>()->SetColor(isCurrent ? Colors::TileToday : Colors::TileWater);
        if (!isCurrent)
            continue;
        _checkmark->SetParent(button->GetNode());
        _checkmark->KeepNewParent();
        _checkmark->SetActive(true);
    }
}
