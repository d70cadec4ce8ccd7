#pragma once

#include "game/placements/BaseCustomViewDialogController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/toasts/NotificationDialog.h"

class AppAnalytics;
class DialogPlacementsArgumentCollector;
class FirestoreSyncController;
class ICloudBackend;
class InternetConnectionInfoService;
class Label;
class SyncController;

// The save button is grey without a network, and can be pressed all the same.
class SaveProgressDialogView : public Component
{
public:
    void SetButtonActive(bool isActive) { GetNode().SetGrey(!isActive); }
};

// Offers to keep the game in an account. While that is being switched on it cannot be closed.
class FirestoreSyncDialogController : public BaseCustomViewDialogController
{
public:
    using Super = BaseCustomViewDialogController;
    static FirestoreSyncDialogController& Build(Node& parent) { return BuildAs<FirestoreSyncDialogController>(parent); }
    void Construct(
        DialogPlacementsArgumentCollector& argumentCollector, FirestoreSyncController& firestoreSyncController,
        InternetConnectionInfoService& connection, SyncController& sync, ICloudBackend& cloud, AppAnalytics& analytics);

    void OnSetup() override;
    void OnReset() override;
    void OnUpdate(float seconds) override;
    bool IsCancelable() const override { return Super::IsCancelable() && !_saveProgressProcessing; }

protected:
    template <class T>
    static T& BuildAs(Node& parent)
    {
        T& dialog = AddDialog<T>(
            parent, {.Title = "Firestore.SyncDialog.Title", .Height = 1016, .ClosesOnBackgroundClick = false});
        LayOut(dialog);
        return dialog;
    }

    void ShowDialog(Callback<> onComplete) override;
    void OnCloseButtonClicked() override;

private:
    static void LayOut(FirestoreSyncDialogController& dialog);
    Task<> OnSaveProgressClick();
    void ShowPanes(bool isLoading);
    void ShowToast(NotificationDialogType type);

    DialogPlacementsArgumentCollector* _argumentCollector = nullptr;
    FirestoreSyncController* _firestoreSyncController = nullptr;
    InternetConnectionInfoService* _connection = nullptr;
    SyncController* _sync = nullptr;
    ICloudBackend* _cloud = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<Button> _saveProgressButton;
    Ref<Node> _connectPane;
    Ref<Node> _loadingPane;
    Ref<Label> _description;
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
