#include "kit/dialogs/TutorialInfoDialogController.h"

#include "kit/dialogs/AddDialog.h"

TutorialInfoDialogController& TutorialInfoDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<TutorialInfoDialogController>(parent, {.Height = 720});
    dialog._messageText = AddParagraph(dialog.Panel(), Place::Top({776, 240}, 200));
    Button& button = AddButton(dialog.Panel(), Place::Bottom({600, 152}, 64), Coral, "", {.Text = Style::Title});
    dialog._buttonTitleText = button.GetNode().FindInSubtree<Label>();
    dialog.AddCloseButton(button);
    return dialog;
}

void TutorialInfoDialogController::SetupDialog(const std::string& message, const std::string& buttonTitle)
{
    _messageText->SetText(message);
    _buttonTitleText->SetText(buttonTitle);
}
