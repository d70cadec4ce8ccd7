#include "game/account/save/FirestoreSyncOffConfirmationDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/widgets/panels/Emblem.h"

FirestoreSyncOffConfirmationDialogController& FirestoreSyncOffConfirmationDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<FirestoreSyncOffConfirmationDialogController>(
        parent, {.Title = "Firestore.SyncOff.Title", .Height = 1056, .ClosesOnBackgroundClick = false});
    Node& panel = dialog.Panel();
    AddEmblem(panel, 208, 240, "icons/save");
    AddParagraph(panel, Place::Top({776, 216}, 468), "Firestore.SyncOff.Text");
    dialog._refuseButton =
        AddButton(panel, Place::Bottom({680, 136}, 200), Coral, "Firestore.SyncOff.Refuse", {.Name = "RefuseButton"});
    dialog._confirmButton =
        AddButton(panel, Place::Bottom({680, 112}, 64), Paper, "Firestore.SyncOff.Confirm", {.Name = "ConfirmButton"});
    return dialog;
}

void FirestoreSyncOffConfirmationDialogController::OnSetup()
{
    Super::OnSetup();
    _confirmButton->OnClick.Add(this, &FirestoreSyncOffConfirmationDialogController::OnConfirmButtonClicked);
    _refuseButton->OnClick.Add(this, &FirestoreSyncOffConfirmationDialogController::OnRefuseButtonClicked);
}

void FirestoreSyncOffConfirmationDialogController::OnReset()
{
    Super::OnReset();
    _confirmButton->OnClick.RemoveAll(this);
    _refuseButton->OnClick.RemoveAll(this);
    _isButtonClicked = false;
}

void FirestoreSyncOffConfirmationDialogController::ShowDialog(Callback<> onComplete)
{
    Super::ShowDialog(std::move(onComplete));
    _analytics->TrackSaveProgressConfirmationDialogOpenEvent();
}

void FirestoreSyncOffConfirmationDialogController::CloseDialogByManager(Callback<> onComplete)
{
    const bool isButtonClicked = _isButtonClicked;
    Super::CloseDialogByManager(std::move(onComplete));
    if (isButtonClicked)
        _analytics->TrackSaveProgressConfirmationDialogDisableClickEvent();
    else
        _analytics->TrackSaveProgressConfirmationDialogExitClickEvent();
}

void FirestoreSyncOffConfirmationDialogController::OnConfirmButtonClicked()
{
    _analytics->TrackSaveProgressConfirmationDialogEnableClickEvent();
    _onConfirmAction();
    _isButtonClicked = true;
    CloseDialog();
}

void FirestoreSyncOffConfirmationDialogController::OnRefuseButtonClicked()
{
    _isButtonClicked = true;
    CloseDialog();
}
