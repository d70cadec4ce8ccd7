#include "game/profile/settings/DeleteAccountDialogController.h"

#include "base/text/LetterKinds.h"
#include "base/text/Letters.h"
#include "game/analytics/AppAnalytics.h"
#include "game/profile/settings/AccountEraser.h"
#include "game/profile/settings/SettingsDialogController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/widgets/controls/Field.h"

DeleteAccountDialogController& DeleteAccountDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<DeleteAccountDialogController>(
        parent, {.Title = "Dialog.Settings.DeleteAccount", .Height = 1000, .ClosesOnBackgroundClick = false});
    Node& panel = dialog.Panel();
    dialog._infoText = AddParagraph(panel, Place::Top({824, 380}, 188));

    InputField& field = AddField(panel, Place::TopRow(104, 584, 120, 120), "");
    field.GetNode().SetName("WordField");
    field.SetLimit(24);
    field.SetUpperCase(true);
    field.SetFilter([](char32_t letter) { return IsLetter(letter) || letter == U' ' || letter == U'\''; });
    field.OnEndEdit.Add(&dialog, &DeleteAccountDialogController::OnEndEdit);
    dialog._inputField = field;
    dialog._warningText =
        AddLabel(panel, Place::TopRow(72, 712, 40, 40), Style::RowValue, "Dialog.DeleteAccount.Warning", Colors::Berry)
            .GetNode();

    Button& cancel = AddButton(
        panel, Place::BottomLeft({416, 128}, 40, 60), Ocean, "Dialog.DeleteAccount.Cancel", {.Name = "CancelButton"});
    cancel.OnClick.Add(&dialog, &DeleteAccountDialogController::OnCancelButtonClick);
    dialog._cancelButton = cancel;
    Button& confirm = AddButton(
        panel, Place::BottomRight({416, 128}, 40, 60), Coral, "Dialog.DeleteAccount.Delete", {.Name = "DeleteButton"});
    confirm.OnClick.Add(&dialog, &DeleteAccountDialogController::OnDeleteAccountClick);
    dialog._confirmDeleteAccountButton = confirm;
    return dialog;
}

void DeleteAccountDialogController::OnSetup()
{
    _deleteText = ToUpper(_texts->LocalizedString("Dialog.DeleteAccount.Word"));
    SetText(*_infoText, {"Dialog.DeleteAccount.Info", _deleteText});
    _inputField->SetText("");
    _inputField->Find<FieldLook>()->SetHint("Dialog.DeleteAccount.Hint");
    SetTextCorrect(false);
    _isCancelClicked = false;
    _analytics->TrackEventAccountDeleteDialogOpen();
}

void DeleteAccountDialogController::SetTextCorrect(bool isCorrect)
{
    _isRightText = isCorrect;
    _warningText->SetActive(isCorrect);
    _confirmDeleteAccountButton->Find<ButtonLook>()->SetLooksDisabled(!isCorrect);
}

void DeleteAccountDialogController::OnEndEdit()
{
    SetTextCorrect(TrimWhiteSpace(_inputField->Text()) == _deleteText);
    _analytics->TrackEventAccountDeleteDialogTextInput();
}

void DeleteAccountDialogController::OnCancelButtonClick()
{
    _isCancelClicked = true;
    CloseDialog();
}

void DeleteAccountDialogController::OnDeleteAccountClick()
{
    _analytics->TrackEventAccountDeleteDialogClick(_isRightText);
    if (_isRightText)
        DeletePlayerData();
    else
        PlayErrorAnimation(*_inputField);
}

Task<> DeleteAccountDialogController::DeletePlayerData()
{
    SetDeleting(true);
    if (co_await _eraser->EraseAndQuit())
        co_return;
    SetDeleting(false);
    Dialogs()
        .ShowNotification(DialogNotificationScreen::HeaderOutScreen)
        .SetupDialog(_texts->LocalizedString("Dialog.NoConnection.Message"));
}

void DeleteAccountDialogController::SetDeleting(bool isDeleting)
{
    _isAccountDeleted = isDeleting;
    SetInteractableButtons(!isDeleting);
    _cancelButton->SetInteractable(!isDeleting);
    _confirmDeleteAccountButton->SetInteractable(!isDeleting);
}

void DeleteAccountDialogController::CloseDialogByManager(Callback<> onComplete)
{
    if (!_isAccountDeleted)
    {
        _analytics->TrackEventAccountDeleteDialogClose(
            _isRightText       ? "delete_button"
            : _isCancelClicked ? "back_button"
                               : "cross");
        OnClosed.Add(&Dialogs(), [](DialogsManager& dialogs) { dialogs.ShowDialog<SettingsDialogController>(); });
    }
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
}

DeleteAccountSuccessDialogController& DeleteAccountSuccessDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<DeleteAccountSuccessDialogController>(
        parent, {.Title = "Dialog.Settings.DeleteAccount", .Height = 600});
    AddParagraph(dialog.Panel(), Place::Top({776, 160}, 192), "Dialog.DeleteAccount.Success");
    dialog.AddCloseButton(AddButton(dialog.Panel(), Place::Bottom({560, 136}, 64), Ocean, "Common.Ok"));
    return dialog;
}
