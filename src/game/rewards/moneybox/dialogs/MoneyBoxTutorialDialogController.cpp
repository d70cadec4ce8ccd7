#include "game/rewards/moneybox/dialogs/MoneyBoxTutorialDialogController.h"

#include "base/text/Letters.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/Explanation.h"
#include "kit/texts/LocalizationUtils.h"

MoneyBoxTutorialDialogView& MoneyBoxTutorialDialogView::Build(Node& parent, const Place& place)
{
    constexpr int letters = 5;
    constexpr float gap = 4;
    const float side = place.SizeDelta.Y;
    Node& root = parent.AddNode("Word", place);
    auto& view = root.Add<MoneyBoxTutorialDialogView>();
    for (int i = 0; i < letters; ++i)
    {
        const Vec2 middle{float(i - letters / 2) * (side + gap), 0};
        Node& tile = AddImage(root, Place::Center({side, side}, middle), "panels/slot-found").GetNode();
        view._lettersText.push_back(AddLabel(tile, Place::Fill(), Style::SlotLetter(side), "", Colors::White));
    }
    return view;
}

void MoneyBoxTutorialDialogView::Setup()
{
    const std::u32string word = ToLetters(ToUpper(_texts->LocalizedString("Ruvuvovod.Tutorial.FindWord")));
    for (size_t i = 0; i < std::min(word.size(), _lettersText.size()); ++i)
        _lettersText[i]->SetText(FromLetters(word.substr(i, 1)));
}

MoneyBoxTutorialDialogController& MoneyBoxTutorialDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<MoneyBoxTutorialDialogController>(
        parent, {.Title = "Dialog.MoneyBox.Tutorial.Title", .Height = 1136});
    Node& panel = dialog.Panel();
    dialog._view = MoneyBoxTutorialDialogView::Build(
        AddExplanationStep(panel, 0, "Dialog.MoneyBox.Tutorial.Play"), Place::Center({336, 64}));
    AddImage(
        AddExplanationStep(panel, 1, "Dialog.MoneyBox.Tutorial.Fill"), Place::Center({168, 168}), "icons/money-box");
    AddImage(AddExplanationStep(panel, 2, "Dialog.MoneyBox.Tutorial.Open"), Place::Center({168, 168}), "items/coins-4");

    AddOkButton(dialog);
    return dialog;
}
