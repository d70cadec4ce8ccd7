#pragma once

#include "kit/dialogs/BaseDialogController.h"

class App;
class AppAnalytics;

// Asks whether the player really wants to leave, and ends the game with everything saved.
class ConfirmExitDialogController : public BaseDialogController
{
public:
    static ConfirmExitDialogController& Build(Node& parent);

    bool IsCancelable() const override { return !_isQuiting; }
    void OnSetup() override;

protected:
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void OnLeaveButtonClick();
    void OnStayButtonClick();

    Service<App> _app;
    Service<AppAnalytics> _analytics;
    Ref<Button> _leaveButton;
    Ref<Button> _stayButton;
    // How the player has returned to the game, for the report.
    std::string _closedBy;
    bool _isQuiting = false;
};
