#pragma once

#include "kit/dialogs/BaseDialogController.h"
#include "kit/dialogs/toasts/NotificationDialog.h"

class DialogPlacementsArgumentCollector;
class FirestoreSyncController;
class InternetConnectionInfoService;
class PlayerSettings;
class SyncController;

// Asks the player to switch saving on, because teams and leaderboards know only players with an account.
class LeaderboardFirestoreSyncDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static LeaderboardFirestoreSyncDialogController& Build(Node& parent);
    void Construct(
        DialogPlacementsArgumentCollector& argumentCollector, FirestoreSyncController& firestoreSyncController,
        InternetConnectionInfoService& connection, SyncController& sync, PlayerSettings& player,
        InputController& input);

    // Told right after the dialog was opened: how its opener reports a tap on the button.
    void SetupAnalytics(Callback<> onSaveButtonClickEvent) { _onSaveButtonClickEvent = onSaveButtonClickEvent; }

    void OnSetup() override;
    void OnReset() override;
    bool IsCancelable() const override { return Super::IsCancelable() && !_saveProgressProcessing; }

private:
    Task<> OnSaveProgressClick();
    void ShowPanes(bool isLoading);
    void ShowToast(NotificationDialogType type);

    DialogPlacementsArgumentCollector* _argumentCollector = nullptr;
    FirestoreSyncController* _firestoreSyncController = nullptr;
    InternetConnectionInfoService* _internetConnectionInfoService = nullptr;
    SyncController* _sync = nullptr;
    PlayerSettings* _player = nullptr;
    InputController* _inputController = nullptr;
    Ref<Button> _saveProgressButton;
    Ref<Node> _connectPaneTransform;
    Ref<Node> _loadingPaneTransform;
    Callback<> _onSaveButtonClickEvent;
    bool _saveProgressProcessing = false;
};
