#include "game/account/save/FirestoreSyncDialogController.h"

#include "game/account/save/FirestoreSyncController.h"
#include "game/account/SyncController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/placements/DialogPlacementsArgumentCollector.h"
#include "services/cloud/CloudBackend.h"
#include "services/device/InternetConnectionInfoService.h"

void FirestoreSyncDialogController::OnSetup()
{
    Super::OnSetup();
    _view->SaveButton().OnClick.Add(this, &FirestoreSyncDialogController::OnSaveProgressClick);
    SetText(
        _view->Description(),
        _cloud->HasOtherPlayers() ? "Firestore.SyncDialog.Android.Text1" : "Firestore.SyncDialog.Local.Text1");
    _view->ShowPanes(false);
    SetCloseButtonsVisible(true);
    _timer = 0;
}

void FirestoreSyncDialogController::OnReset()
{
    Super::OnReset();
    _view->SaveButton().OnClick.RemoveAll(this);
    _saveProgressProcessing = false;
}

void FirestoreSyncDialogController::ShowDialog(Callback<> onComplete)
{
    Super::ShowDialog(std::move(onComplete));
    _analytics->TrackSaveProgressDialogOpenEvent();
}

void FirestoreSyncDialogController::OnUpdate(float seconds)
{
    if ((_timer -= seconds) > 0)
        return;
    _timer = 1;
    _view->SetButtonActive(_connection->IsConnected());
}

void FirestoreSyncDialogController::OnCloseButtonClicked()
{
    Super::OnCloseButtonClicked();
    _analytics->TrackSaveProgressDialogExitClickEvent();
}

Task<> FirestoreSyncDialogController::OnSaveProgressClick()
{
    if (_saveProgressProcessing)
        co_return;
    _analytics->TrackSaveProgressDialogSaveClickEvent();
    if (!_connection->IsConnected())
        co_return ShowSaveProgressToast(Dialogs(), NotificationDialogType::NoInternetConnection);
    _view->ShowPanes(true);
    SetCloseButtonsVisible(false);
    _saveProgressProcessing = true;

    const bool isOn = co_await _firestoreSyncController->SetSavePlayerProgressStatus(true);
    if (isOn)
    {
        _argumentCollector->SetArgument("CurrentSessionStatusChage", true);
        _sync->SetFirestoreNeedToSave();
    }
    _saveProgressProcessing = false;
    CloseDialog();
    ShowSaveProgressToast(
        Dialogs(), isOn ? NotificationDialogType::SyncConnectSuccess : NotificationDialogType::SyncConnectFail);
}
