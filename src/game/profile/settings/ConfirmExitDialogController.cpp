#include "game/profile/settings/ConfirmExitDialogController.h"

#include "engine/app/App.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/widgets/panels/Emblem.h"

ConfirmExitDialogController& ConfirmExitDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<ConfirmExitDialogController>(
        parent, {.Title = "Dialog.Exit.Title", .Height = 800, .ClosesOnBackgroundClick = false});
    dialog.CloseButtons().front()->OnClick.Add(
        &dialog, [](ConfirmExitDialogController& self) { self._closedBy = "cross"; });
    Node& panel = dialog.Panel();
    AddEmblem(panel, 200, 216, "icons/cove");
    AddParagraph(panel, Place::Top({776, 156}, 424), "Dialog.Exit.Message");

    dialog._leaveButton =
        AddButton(panel, Place::BottomLeft({416, 128}, 40, 60), Ocean, "Dialog.Exit.Leave", {.Name = "LeaveButton"});
    dialog._leaveButton->OnClick.Add(&dialog, &ConfirmExitDialogController::OnLeaveButtonClick);
    dialog._stayButton =
        AddButton(panel, Place::BottomRight({416, 128}, 40, 60), Coral, "Dialog.Exit.Stay", {.Name = "StayButton"});
    dialog._stayButton->OnClick.Add(&dialog, &ConfirmExitDialogController::OnStayButtonClick);
    return dialog;
}

void ConfirmExitDialogController::OnSetup()
{
    _closedBy = "back";
    _analytics->TrackAppExitDialogShowEvent("main_menu");
}

void ConfirmExitDialogController::OnLeaveButtonClick()
{
    _isQuiting = true;
    _leaveButton->SetInteractable(false);
    _stayButton->SetInteractable(false);
    _analytics->TrackAppExitDialogActionEvent("");
    _app->RequestQuit();
}

void ConfirmExitDialogController::OnStayButtonClick()
{
    _closedBy = "button";
    CloseDialog();
}

void ConfirmExitDialogController::CloseDialogByManager(Callback<> onComplete)
{
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
    _analytics->TrackAppExitDialogActionEvent(_closedBy);
}
