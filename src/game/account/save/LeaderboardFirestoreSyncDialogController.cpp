#include "game/account/save/LeaderboardFirestoreSyncDialogController.h"

#include "engine/frame/Wait.h"
#include "engine/input/InputController.h"
#include "game/account/save/FirestoreSyncController.h"
#include "game/account/SyncController.h"
#include "game/placements/DialogPlacementsArgumentCollector.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/player/PlayerSettings.h"
#include "services/device/InternetConnectionInfoService.h"

LeaderboardFirestoreSyncDialogController& LeaderboardFirestoreSyncDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<LeaderboardFirestoreSyncDialogController>(
        parent, {.Title = "Leaderboard.NoData.Dialog.Title",
                 .Height = SaveProgressDialogView::Height,
                 .ClosesOnBackgroundClick = false});
    dialog._view = SaveProgressDialogView::AddTo(
        dialog.Panel(), "Leaderboard.NoData.Dialog.Description", "Leaderboard.NoData.Dialog.Button");
    return dialog;
}

void LeaderboardFirestoreSyncDialogController::OnSetup()
{
    Super::OnSetup();
    _saveProgressProcessing = _player->FirestoreProgressSaveStatus;
    _view->SaveButton().OnClick.Add(this, &LeaderboardFirestoreSyncDialogController::OnSaveProgressClick);
    _view->ShowPanes(false);
    SetCloseButtonsVisible(true);
}

void LeaderboardFirestoreSyncDialogController::OnReset()
{
    Super::OnReset();
    _view->SaveButton().OnClick.RemoveAll(this);
    _onSaveButtonClickEvent = {};
}

Task<> LeaderboardFirestoreSyncDialogController::OnSaveProgressClick()
{
    _onSaveButtonClickEvent();
    // Signing in would wait for a network, behind a dialog that cannot be closed.
    if (!_internetConnectionInfoService->IsConnected())
        co_return ShowSaveProgressToast(Dialogs(), NotificationDialogType::NoInternetConnection);
    if (_saveProgressProcessing)
        co_return;

    _view->ShowPanes(true);
    SetCloseButtonsVisible(false);
    _saveProgressProcessing = true;
    if (!_player->FirestoreProgressSaveStatus)
        _argumentCollector->SetArgument("CurrentSessionStatusChage", false);
    bool isOn = false;
    {
        const InputController::Hold hold(*_inputController, "LeaderboardFirestoreSyncDialogController");
        isOn = co_await _firestoreSyncController->SetSavePlayerProgressStatus(true);
    }
    if (isOn)
        _sync->SetFirestoreNeedToSave();
    _saveProgressProcessing = false;
    CloseDialog();
    co_await Wait::NextFrame();
    ShowSaveProgressToast(
        Dialogs(), isOn ? NotificationDialogType::SyncConnectSuccess : NotificationDialogType::SyncConnectFail);
}
