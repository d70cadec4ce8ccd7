#include "game/account/save/FirestoreSyncDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "services/cloud/client/CloudConnection.h"
#include "services/device/InternetConnectionInfoService.h"

void FirestoreSyncDialogController::OnSetup()
{
    Super::OnSetup();
    SetText(
        _view->Description(),
        _cloud->HasOtherPlayers() ? "Firestore.SyncDialog.Android.Text1" : "Firestore.SyncDialog.Local.Text1");
    _timer = 0;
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

void FirestoreSyncDialogController::ReportSaveClick()
{
    _analytics->TrackSaveProgressDialogSaveClickEvent();
}
