#pragma once

#include "game/account/save/SaveProgressDialogView.h"
#include "game/placements/BaseCustomViewDialogController.h"
#include "kit/dialogs/AddDialog.h"

class AppAnalytics;
class DialogPlacementsArgumentCollector;
class FirestoreSyncController;
class ICloudBackend;
class InternetConnectionInfoService;
class SyncController;

// Offers to keep the game in an account. While that is being switched on it cannot be closed.
class FirestoreSyncDialogController : public BaseCustomViewDialogController
{
public:
    using Super = BaseCustomViewDialogController;
    static FirestoreSyncDialogController& Build(Node& parent) { return BuildAs<FirestoreSyncDialogController>(parent); }

    void OnSetup() override;
    void OnReset() override;
    void OnUpdate(float seconds) override;
    bool IsCancelable() const override { return Super::IsCancelable() && !_saveProgressProcessing; }

protected:
    template <class T>
    static T& BuildAs(Node& parent)
    {
        T& dialog = AddDialog<T>(
            parent, {.Title = "Firestore.SyncDialog.Title",
                     .Height = SaveProgressDialogView::Height,
                     .ClosesOnBackgroundClick = false});
        dialog._view = SaveProgressDialogView::AddTo(dialog.Panel(), "", "Firestore.SyncDialog.Connect.Button");
        return dialog;
    }

    void ShowDialog(Callback<> onComplete) override;
    void OnCloseButtonClicked() override;

private:
    Task<> OnSaveProgressClick();

    Service<DialogPlacementsArgumentCollector> _argumentCollector;
    Service<FirestoreSyncController> _firestoreSyncController;
    Service<InternetConnectionInfoService> _connection;
    Service<SyncController> _sync;
    Service<ICloudBackend> _cloud;
    Service<AppAnalytics> _analytics;
    Ref<SaveProgressDialogView> _view;
    bool _saveProgressProcessing = false;
    // Seconds until the button's look follows the network again.
    float _timer = 0;
};

// The same offer, for whoever must tell it apart from that of the settings.
class CheckFirestoreSyncDialogController : public FirestoreSyncDialogController
{
public:
    static CheckFirestoreSyncDialogController& Build(Node& parent)
    {
        return BuildAs<CheckFirestoreSyncDialogController>(parent);
    }
};
