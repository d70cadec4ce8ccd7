#pragma once

#include "kit/dialogs/BaseDialogController.h"

class Counter;
class DialogsManager;
class Label;
class LocalizationUtils;
class MoneyBoxController;
class MoneyBoxPigView;

// Introduces the larger box that the player has got.
class MoneyBoxUpgradeDialogController : public BaseDialogController
{
public:
    static MoneyBoxUpgradeDialogController& Build(Node& parent);

    void OnSetup() override;

private:
    Service<const MoneyBoxController> _controller;
    Service<const LocalizationUtils> _texts;
    Ref<MoneyBoxPigView> _pigView;
    Ref<Label> _upgradeText;
    Ref<Counter> _coins;
};

// Opens the dialog above once after the box has moved to a larger tier.
void ShowMoneyBoxUpgradeIfDue(MoneyBoxController& controller, DialogsManager& dialogs);
