#include "game/rewards/moneybox/dialogs/MoneyBoxUpgradeDialogController.h"

#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/rewards/moneybox/MoneyBoxPigView.h"
#include "game/rewards/moneybox/MoneyBoxViewConfigs.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/Explanation.h"
#include "kit/widgets/progress/Counter.h"

#include <string>
#include <utility>

MoneyBoxUpgradeDialogController& MoneyBoxUpgradeDialogController::Build(Node& parent)
{
    auto& dialog =
        AddDialog<MoneyBoxUpgradeDialogController>(parent, {.Title = "Dialog.MoneyBox.Upgrade.Title", .Height = 1216});
    Node& panel = dialog.Panel();
    AddImage(panel, Place::Top({640, 640}, 136), "glyphs/glow", Colors::Glow);
    dialog._pigView = MoneyBoxPigView::Build(panel, Place::Top({480, 480}, 192));
    dialog._upgradeText = AddParagraph(panel, Place::Top({808, 168}, 696));
    dialog._coins = AddCounter(panel, Place::Top({}, 880), "icons/coin");

    AddOkButton(dialog);
    return dialog;
}

void MoneyBoxUpgradeDialogController::OnSetup()
{
    const MoneyBoxConfig& tier = _controller->Info().Config;
    const std::string name = _texts->LocalizedString(MoneyBoxTiersNameConfig::GetTierNameKey(tier.Id));
    _pigView->Setup(tier.Id, true, true);
    SetText(*_upgradeText, {"Dialog.MoneyBox.Upgrade.Message", "\n" + name});
    _coins->SetNumber(tier.Parameters.MaxCoins);
}

void ShowMoneyBoxUpgradeIfDue(MoneyBoxController& controller, DialogsManager& dialogs)
{
    if (std::exchange(controller.IsShowUpgradeDialog, false))
        dialogs.ShowDialog<MoneyBoxUpgradeDialogController>();
}
