#include "app/composition/Room.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxAnnouncementDialogController.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxDialogController.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxTutorialDialogController.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxUpgradeDialogController.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/rewards/moneybox/MoneyBoxGameView.h"
#include "game/rewards/moneybox/MoneyBoxPlayerSettings.h"
#include "game/rewards/moneybox/MoneyBoxValidator.h"
#include "game/screens/MenuColumns.h"

namespace
{
void InstallMoneyBoxForGame(Container& game)
{
    game.Bind<PiggyBankRemoteConfig, IJsonConfig>();
    game.Bind<MoneyBoxPlayerSettings>();
}

void InstallMoneyBoxForScene(Container& scene, Node&)
{
    scene.Bind<MoneyBoxController>();
    scene.Bind<MoneyBoxValidator>().Eager();
    MoneyBoxGameView::AddTo(scene.Get<MenuColumns>());
}
}

Room MoneyBoxRoom()
{
    return {
        .InstallForGame = InstallMoneyBoxForGame,
        .InstallForScene = InstallMoneyBoxForScene,
        .Dialogs = {
            DialogOf<MoneyBoxDialogController>(),
            DialogOf<MoneyBoxAnnouncementDialogController>(),
            DialogOf<MoneyBoxTutorialDialogController>(),
            DialogOf<MoneyBoxUpgradeDialogController>(),
        }};
}
