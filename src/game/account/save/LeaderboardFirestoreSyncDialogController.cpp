#include "game/account/save/LeaderboardFirestoreSyncDialogController.h"

#include "engine/frame/Wait.h"
#include "engine/input/InputController.h"
#include "game/account/save/FirestoreSyncController.h"
#include "game/account/SyncController.h"
#include "game/placements/DialogPlacementsArgumentCollector.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/toasts/LayerNotificationDialog.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/panels/Emblem.h"
#include "services/device/InternetConnectionInfoService.h"

LeaderboardFirestoreSyncDialogController& LeaderboardFirestoreSyncDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<LeaderboardFirestoreSyncDialogController>(
        parent, {.Title = "Leaderboard.NoData.Dialog.Title", .Height = 1016, .ClosesOnBackgroundClick = false});
    AddEmblem(dialog.Panel(), 208, 240, "icons/save");

    Node& offer = dialog.Panel().AddNode("ConnectPane");
    dialog._connectPaneTransform = offer;
    AddParagraph(offer, Place::Top({776, 176}, 468), "Leaderboard.NoData.Dialog.Description");
    AddParagraph(offer, Place::Top({776, 120}, 652), "Firestore.SyncDialog.Text2", Colors::InkSoft)
        .SetStyle(Style::SecondLine);
    dialog._saveProgressButton =
        AddButton(offer, Place::Bottom({560, 136}, 64), Coral, "Leaderboard.NoData.Dialog.Button");
    dialog._saveProgressButton->GetNode().SetName("SaveButton");

    Node& loading = dialog.Panel().AddNode("LoadingPane");
    dialog._loadingPaneTransform = loading;
    AddLabel(loading, Place::Top({776, 72}, 620), Style::RowLabel, "Firestore.SyncDialog.Loading");
    return dialog;
}

void LeaderboardFirestoreSyncDialogController::Construct(
    DialogPlacementsArgumentCollector& argumentCollector, FirestoreSyncController& firestoreSyncController,
    InternetConnectionInfoService& connection, SyncController& sync, PlayerSettings& player, InputController& input)
{
    _argumentCollector = &argumentCollector;
    _firestoreSyncController = &firestoreSyncController;
    _internetConnectionInfoService = &connection;
    _sync = &sync;
    _player = &player;
    _inputController = &input;
}

void LeaderboardFirestoreSyncDialogController::OnSetup()
{
    Super::OnSetup();
    _saveProgressProcessing = _player->FirestoreProgressSaveStatus;
    _saveProgressButton->OnClick.Add(this, &LeaderboardFirestoreSyncDialogController::OnSaveProgressClick);
    ShowPanes(false);
}

void LeaderboardFirestoreSyncDialogController::OnReset()
{
    Super::OnReset();
    _saveProgressButton->OnClick.RemoveAll(this);
    _onSaveButtonClickEvent = {};
}

Task<> LeaderboardFirestoreSyncDialogController::OnSaveProgressClick()
{
    _onSaveButtonClickEvent();
    // Signing in would wait for a network, behind a dialog that cannot be closed.
    if (!_internetConnectionInfoService->IsConnected())
        co_return ShowToast(NotificationDialogType::NoInternetConnection);
    if (_saveProgressProcessing)
        co_return;

    ShowPanes(true);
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
    ShowToast(isOn ? NotificationDialogType::SyncConnectSuccess : NotificationDialogType::SyncConnectFail);
}

void LeaderboardFirestoreSyncDialogController::ShowPanes(bool isLoading)
{
    _connectPaneTransform->SetActive(!isLoading);
    _loadingPaneTransform->SetActive(isLoading);
    SetCloseButtonsVisible(!isLoading);
}

void LeaderboardFirestoreSyncDialogController::ShowToast(NotificationDialogType type)
{
    Dialogs()
        .ShowNotification<LayerNotificationDialog>(DialogNotificationScreen::DialogScreen, type)
        .SetSortingLayerAndOrder(Layer::Loading, 100);
}
