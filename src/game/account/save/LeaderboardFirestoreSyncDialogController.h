#pragma once

#include "game/account/save/SaveProgressDialogView.h"
#include "kit/dialogs/BaseDialogController.h"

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

    // Told right after the dialog was opened: how its opener reports a tap on the button.
    void SetupAnalytics(Callback<> onSaveButtonClickEvent) { _onSaveButtonClickEvent = onSaveButtonClickEvent; }

    void OnSetup() override;
    void OnReset() override;
    bool IsCancelable() const override { return Super::IsCancelable() && !_saveProgressProcessing; }

private:
    Task<> OnSaveProgressClick();

    Service<DialogPlacementsArgumentCollector> _argumentCollector;
    Service<FirestoreSyncController> _firestoreSyncController;
    Service<InternetConnectionInfoService> _internetConnectionInfoService;
    Service<SyncController> _sync;
    Service<PlayerSettings> _player;
    Service<InputController> _inputController;
    Ref<SaveProgressDialogView> _view;
    Callback<> _onSaveButtonClickEvent;
    bool _saveProgressProcessing = false;
};
