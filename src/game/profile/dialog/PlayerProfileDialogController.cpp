#include "game/profile/dialog/PlayerProfileDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/profile/dialog/PlayerProfileDialogProgressController.h"
#include "game/profile/dialog/ProfilePanelController.h"
#include "kit/dialogs/AddDialog.h"

PlayerProfileDialogController& PlayerProfileDialogController::Build(Node& parent)
{
    // Many players tap beside the dialog to finish typing. That must not close it.
    auto& dialog = AddDialog<PlayerProfileDialogController>(
        parent, {.Title = "Player.Profile.Title", .Height = 1344, .ClosesOnBackgroundClick = false});
    dialog._progressController = PlayerProfileDialogProgressController::Build(dialog.Panel());
    // Last, so that the list of genders opens over the counters.
    dialog._profilePanelController = ProfilePanelController::Build(dialog.Panel());
    return dialog;
}

void PlayerProfileDialogController::SetupOpenedFrom(const std::string& placement)
{
    _analytics->TrackPlayerProfileScreenOpen(placement);
}

void PlayerProfileDialogController::OnSetup()
{
    _profilePanelController->OnSetup();
    _progressController->UpdateInfo();
}

void PlayerProfileDialogController::OnReset()
{
    _profilePanelController->OnReset();
}

void PlayerProfileDialogController::CloseDialogByManager(Callback<> onComplete)
{
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
    _profilePanelController->OnClose();
}
