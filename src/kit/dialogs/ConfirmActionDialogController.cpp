#include "kit/dialogs/ConfirmActionDialogController.h"

#include "kit/dialogs/AddDialog.h"

ConfirmActionDialogController& ConfirmActionDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<ConfirmActionDialogController>(
        parent, {.Title = "Dialog.Confirmation.Title", .Height = 680, .ClosesOnBackgroundClick = false});
    dialog._descriptionText = AddParagraph(dialog.Panel(), Place::Top({776, 240}, 192));
    // The text may contain names that players chose, which must not be read as markup.
    dialog._descriptionText->SetPlain(true);
    dialog._yesButton = AddButton(
        dialog.Panel(), Place::Bottom({560, 136}, 64), Coral, "Dialog.Confirmation.Yes", {.Name = "YesButton"});
    return dialog;
}

void ConfirmActionDialogController::MySetup(const std::string& description, Callback<> onConfirmCallback)
{
    _descriptionText->SetText(description);
    _onConfirmCallback = std::move(onConfirmCallback);
}

void ConfirmActionDialogController::OnSetup()
{
    _yesButton->OnClick.Add(this, &ConfirmActionDialogController::OnYesButtonClick);
}

void ConfirmActionDialogController::OnReset()
{
    _yesButton->OnClick.RemoveAll(this);
    _onConfirmCallback = {};
}

void ConfirmActionDialogController::OnYesButtonClick()
{
    const Callback<> action = std::exchange(_onConfirmCallback, {});
    CloseDialog();
    action();
}
