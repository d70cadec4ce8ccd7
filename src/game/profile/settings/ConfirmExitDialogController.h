#pragma once

#include "kit/dialogs/BaseDialogController.h"

class App;
class AppAnalytics;

// Asks whether the player really wants to leave, and ends the game with everything saved.
class ConfirmExitDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static ConfirmExitDialogController& Build(Node& parent);
    void Construct(App& app, AppAnalytics& analytics);

    bool IsCancelable() const override { return !_isQuiting; }
    void OnSetup() override;

protected:
    void OnCloseButtonClicked() override { StayBy("cross"); }
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void OnLeaveButtonClick();
    void OnStayButtonClick() { StayBy("button"); }
    void StayBy(const char* way);

    App* _app = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<Button> _leaveButton;
    Ref<Button> _stayButton;
    // How the player has returned to the game, for the report.
    std::string _wayBack;
    bool _isQuiting = false;
};
