#pragma once

#include "base/events/Callback.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class MoneyBoxController;
class MoneyBoxDialogAnimator;
class MoneyBoxDialogPurchaser;
class MoneyBoxDialogView;

// Shows the money box and sells it.
class MoneyBoxDialogController : public BaseDialogController
{
public:
    static MoneyBoxDialogController& Build(Node& parent);

    // Not during a purchase or an animation.
    bool IsCancelable() const override;

    // For the purchaser and the animator beside it.
    void ShowUpgradeDialog();
    void ExternalSetInteractableButtons(bool isInteractable);
    void ExternalCloseDialog();

    void OnSetup() override;
    void OnReset() override;

protected:
    void ShowDialog(Callback<> onComplete) override;

private:
    void ShowTutorialDialog();

    Service<MoneyBoxController> _controller;
    Service<AppAnalytics> _analytics;
    Ref<MoneyBoxDialogView> _dialogView;
    Ref<MoneyBoxDialogPurchaser> _dialogPurchaser;
    Ref<MoneyBoxDialogAnimator> _dialogAnimator;
    Ref<Node> _tutorialButton;
};
