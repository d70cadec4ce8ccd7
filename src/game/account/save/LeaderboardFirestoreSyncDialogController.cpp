#include "game/account/save/LeaderboardFirestoreSyncDialogController.h"

#include "game/account/AccountPlayerSettings.h"

LeaderboardFirestoreSyncDialogController& LeaderboardFirestoreSyncDialogController::Build(Node& parent)
{
    return BuildAs<LeaderboardFirestoreSyncDialogController>(
        parent, "Leaderboard.NoData.Dialog.Title", "Leaderboard.NoData.Dialog.Description",
        "Leaderboard.NoData.Dialog.Button");
}

void LeaderboardFirestoreSyncDialogController::OnSetup()
{
    Super::OnSetup();
    _saveProgressProcessing = _account->FirestoreProgressSaveStatus;
}

void LeaderboardFirestoreSyncDialogController::OnReset()
{
    Super::OnReset();
    _onSaveButtonClickEvent = {};
}
