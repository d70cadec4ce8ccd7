#include "game/rewards/moneybox/dialogs/MoneyBoxUpgradeDialogController.h"

#include "engine/controls/Button.h"
#include "engine/drawing/text/Label.h"
#include "engine/nodes/Node.h"
#include "engine/nodes/Place.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/rewards/moneybox/MoneyBoxPigView.h"
#include "game/rewards/moneybox/MoneyBoxViewConfigs.h"
#include "game/rewards/moneybox/PiggyBankRemoteConfig.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/Explanation.h"
#include "kit/look/Colors.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/progress/Counter.h"
#include "kit/widgets/Shapes.h"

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
