#pragma once

#include "game/account/save/SaveProgressDialogController.h"

class AccountPlayerSettings;

// Asks the player to switch saving on, because teams and leaderboards know only players with an account.
class LeaderboardFirestoreSyncDialogController : public SaveProgressDialogController
{
public:
    using Super = SaveProgressDialogController;
    static LeaderboardFirestoreSyncDialogController& Build(Node& parent);

    // Must be called right after the dialog was opened. The callback reports a tap on the button.
    void SetupAnalytics(Callback<> onSaveButtonClickEvent) { _onSaveButtonClickEvent = onSaveButtonClickEvent; }

    void OnSetup() override;
    void OnReset() override;

protected:
    void ReportSaveClick() override { _onSaveButtonClickEvent(); }
    bool IsStatusChange() const override { return false; }

private:
    Service<AccountPlayerSettings> _account;
    Callback<> _onSaveButtonClickEvent;
};
