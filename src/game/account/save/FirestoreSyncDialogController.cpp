#include "game/account/save/FirestoreSyncDialogController.h"

#include "game/account/save/FirestoreSyncController.h"
#include "game/account/SyncController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/placements/DialogPlacementsArgumentCollector.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/toasts/LayerNotificationDialog.h"
#include "kit/widgets/panels/Emblem.h"
#include "services/cloud/CloudBackend.h"
#include "services/device/InternetConnectionInfoService.h"

#include <cmath>

namespace
{
// Three drops that rise one after the other.
class ConnectingDots : public Component
{
public:
    void OnCreate() override
    {
        for (const float x : {-56.f, 0.f, 56.f})
            AddImage(GetNode(), Place::Center({32, 32}, {x, 0}), "glyphs/disc", Colors::Ocean);
    }

    void OnUpdate(float seconds) override
    {
        _time += seconds;
        for (float phase = _time * 6; const auto& dot : GetNode().Children())
            dot->SetPosition({dot->Position().X, 20 * std::max(0.f, std::sin(phase--))});
    }

private:
    float _time = 0;
};
}

void FirestoreSyncDialogController::LayOut(FirestoreSyncDialogController& dialog)
{
    AddEmblem(dialog.Panel(), 208, 240, "icons/save");

    Node& offer = dialog.Panel().AddNode("ConnectPane");
    dialog._connectPane = offer;
    dialog._description = AddParagraph(offer, Place::Top({776, 176}, 468));
    AddParagraph(offer, Place::Top({776, 120}, 652), "Firestore.SyncDialog.Text2", Colors::InkSoft)
        .SetStyle(Style::SecondLine);
    Button& save = AddButton(offer, Place::Bottom({560, 136}, 64), Coral, "Firestore.SyncDialog.Connect.Button");
    save.GetNode().SetName("SaveButton");
    dialog._saveProgressButton = save;
    dialog._view = save.GetNode().Add<SaveProgressDialogView>();

    Node& loading = dialog.Panel().AddNode("LoadingPane");
    dialog._loadingPane = loading;
    AddLabel(loading, Place::Top({776, 72}, 580), Style::RowLabel, "Firestore.SyncDialog.Loading");
    loading.AddNode("Dots", Place::Top({200, 72}, 690)).Add<ConnectingDots>();
}

void FirestoreSyncDialogController::Construct(
    DialogPlacementsArgumentCollector& argumentCollector, FirestoreSyncController& firestoreSyncController,
    InternetConnectionInfoService& connection, SyncController& sync, ICloudBackend& cloud, AppAnalytics& analytics)
{
    _argumentCollector = &argumentCollector;
    _firestoreSyncController = &firestoreSyncController;
    _connection = &connection;
    _sync = &sync;
    _cloud = &cloud;
    _analytics = &analytics;
}

void FirestoreSyncDialogController::OnSetup()
{
    Super::OnSetup();
    _saveProgressButton->OnClick.Add(this, &FirestoreSyncDialogController::OnSaveProgressClick);
    SetText(
        *_description,
        _cloud->HasOtherPlayers() ? "Firestore.SyncDialog.Android.Text1" : "Firestore.SyncDialog.Local.Text1");
    ShowPanes(false);
    _timer = 0;
}

void FirestoreSyncDialogController::OnReset()
{
    Super::OnReset();
    _saveProgressButton->OnClick.RemoveAll(this);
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
        co_return ShowToast(NotificationDialogType::NoInternetConnection);
    ShowPanes(true);
    _saveProgressProcessing = true;

    const bool isOn = co_await _firestoreSyncController->SetSavePlayerProgressStatus(true);
    if (isOn)
    {
        _argumentCollector->SetArgument("CurrentSessionStatusChage", true);
        _sync->SetFirestoreNeedToSave();
    }
    _saveProgressProcessing = false;
    CloseDialog();
    ShowToast(isOn ? NotificationDialogType::SyncConnectSuccess : NotificationDialogType::SyncConnectFail);
}

void FirestoreSyncDialogController::ShowPanes(bool isLoading)
{
    _connectPane->SetActive(!isLoading);
    _loadingPane->SetActive(isLoading);
    SetCloseButtonsVisible(!isLoading);
}

void FirestoreSyncDialogController::ShowToast(NotificationDialogType type)
{
    Dialogs()
        .ShowNotification<LayerNotificationDialog>(DialogNotificationScreen::DialogScreen, type)
        .SetSortingLayerAndOrder(Layer::Loading, 100);
}
