#include "game/account/save/SaveProgressDialogController.h"

#include "game/account/FirestoreProvider.h"
#include "game/account/save/FirestoreSyncController.h"
#include "game/account/SyncController.h"
#include "game/placements/DialogPlacementsArgumentCollector.h"
#include "services/device/InternetConnectionInfoService.h"

void SaveProgressDialogController::OnSetup()
{
    Super::OnSetup();
    _view->SaveButton().OnClick.Add(this, &SaveProgressDialogController::OnSaveProgressClick);
    _view->ShowPanes(false);
    SetCloseButtonsVisible(true);
}

void SaveProgressDialogController::OnReset()
{
    Super::OnReset();
    _view->SaveButton().OnClick.RemoveAll(this);
    _saveProgressProcessing = false;
}

Task<> SaveProgressDialogController::OnSaveProgressClick()
{
    ReportSaveClick();
    // Signing in would wait for a network, behind a dialog that cannot be closed.
    if (!_connection->IsConnected())
        co_return ShowSaveProgressToast(Dialogs(), NotificationDialogType::NoInternetConnection);
    if (std::exchange(_saveProgressProcessing, true))
        co_return;
    _view->ShowPanes(true);
    SetCloseButtonsVisible(false);

    const bool isOn = co_await _firestoreSyncController->SetSavePlayerProgressStatus(true);
    if (isOn)
    {
        _argumentCollector->SetArgument("CurrentSessionStatusChage", IsStatusChange());
        _sync->SetFirestoreNeedToSave();
    }
    _saveProgressProcessing = false;
    CloseDialog();
    using enum NotificationDialogType;
    ShowSaveProgressToast(
        Dialogs(), isOn                             ? SyncConnectSuccess
                   : _accounts->IsSignInCancelled() ? SyncConnectFail
                                                    : NoInternetConnection);
}
