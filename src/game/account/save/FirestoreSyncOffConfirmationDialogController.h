#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;

// Asks before the cloud save is switched off. Whoever opens it does the switching.
class FirestoreSyncOffConfirmationDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static FirestoreSyncOffConfirmationDialogController& Build(Node& parent);

    void Setup(Callback<> onConfirmAction) { _onConfirmAction = std::move(onConfirmAction); }

    void OnSetup() override;
    void OnReset() override;

protected:
    void ShowDialog(Callback<> onComplete) override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void OnConfirmButtonClicked();
    void OnRefuseButtonClicked();

    Service<AppAnalytics> _analytics;
    Ref<Button> _confirmButton;
    Ref<Button> _refuseButton;
    Callback<> _onConfirmAction;
    bool _isButtonClicked = false;
};
