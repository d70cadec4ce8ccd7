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
    using Super = BaseDialogController;

    static MoneyBoxDialogController& Build(Node& parent);
    void Construct(MoneyBoxController& controller, AppAnalytics& analytics);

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

    MoneyBoxController* _controller = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<MoneyBoxDialogView> _dialogView;
    Ref<MoneyBoxDialogPurchaser> _dialogPurchaser;
    Ref<MoneyBoxDialogAnimator> _dialogAnimator;
    Ref<Node> _tutorialButton;
};
