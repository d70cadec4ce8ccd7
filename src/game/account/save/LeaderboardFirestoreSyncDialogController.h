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

    DialogPlacementsArgumentCollector* _argumentCollector = nullptr;
    FirestoreSyncController* _firestoreSyncController = nullptr;
    InternetConnectionInfoService* _internetConnectionInfoService = nullptr;
    SyncController* _sync = nullptr;
    PlayerSettings* _player = nullptr;
    InputController* _inputController = nullptr;
    Ref<SaveProgressDialogView> _view;
    Callback<> _onSaveButtonClickEvent;
    bool _saveProgressProcessing = false;
};
