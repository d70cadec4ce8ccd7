#include "app/composition/Room.h"
#include "game/rewards/balance/Rebalancers.h"
#include "game/rewards/balance/ResourceBalanceTriggers.h"
#include "game/rewards/calendar/CalendarNewDialogController.h"
#include "game/rewards/calendar/CalendarRewardController.h"
#include "game/rewards/calendar/CalendarRewardView.h"
#include "game/rewards/calendar/classic/CalendarRewardDialogController.h"
#include "game/rewards/chests/ChestViews.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/chests/RewardHelper.h"
#include "game/rewards/chests/RewardPlayerSettings.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/rewards/inventory/InventoryDialogController.h"
#include "game/rewards/inventory/InventoryJourneyFunctions.h"
#include "game/rewards/inventory/InventoryPlayerSettings.h"
#include "game/rewards/levels/LevelCompletionRewardController.h"
#include "game/rewards/screen/content/RewardItemView.h"
#include "game/rewards/screen/RewardJourneyFunctions.h"
#include "game/rewards/welcome/WelcomeGiftDialogController.h"
#include "game/screens/MenuColumns.h"
#include "game/tournament/page/TournamentPrizeRewardContentScreenView.h"

namespace
{
void InstallRewardsForGame(Container& game)
{
    game.Bind<RewardChestMechanicRemoteConfig, IJsonConfig>();
    game.Bind<LevelCompletionRewardRemoteConfig, IJsonConfig>();
    game.Bind<CalendarRewardRemoteConfig, IJsonConfig>();
    game.Bind<ResourceBalanceRemoteConfig, IJsonConfig>();

    game.Bind<InventoryPlayerSettings>();
    game.Bind<InventoryController, IInventoryController>();
    game.Bind<RewardPlayerSettings>();
    game.Bind<RewardHelper>();
    game.Bind<ResourceBalancePlayerSettings>();
    game.Bind<CalendarRewardPlayerSettings>();
}

void InstallChests(Container& scene, Node& root)
{
    scene.BindInstance(RewardChestMechanicController::Build(root));
    scene.Bind<LevelCompletionRewardController>().Eager();

    auto& screens = scene.Get<ScreensPool>();
    screens.AddTemplate<RewardScreenController>();
    screens.AddTemplate<ChestRewardContentScreenView>();
    screens.AddTemplate<ChestFullSpriteContentScreenView>();
    screens.AddTemplate<ShopGiftContentScreenView>();
    screens.AddTemplate<RegattaPrizeRewardContentScreenView>();
    screens.AddTemplate<TournamentPrizeRewardContentScreenView>();

    auto& elements = scene.Get<UIElementsPool>();
    elements.AddTemplate<RewardItemView>();
    elements.AddTemplate<RewardChestComponentController>({.InitialSize = 0});
}

void InstallResourceBalance(Container& scene)
{
    scene.Bind<ResourceBalanceLogger>();
    scene.Bind<ResourceBalanceConfigProvider>();
    scene.Bind<ResourceBalanceConfigUpdater>();
    scene.Bind<ResourceBalanceActivator>();
    scene.Bind<ResourceBalanceDataProvider>();
    scene.Bind<ResourceBalanceDataCalculator>();
    scene.Bind<ResourceBalanceDataUpdater>();
    scene.Bind<ResourceBalanceTriggers>().Eager();
    scene.Bind<ResourceBalanceContext>();
    scene.Bind<ResourceBalanceRewardedChestRebalancer, IChestRebalancer>();
    scene.Bind<ResourceBalanceRouletteRewardRebalancer, IRouletteRebalancer>();
}

void InstallRewardsForScene(Container& scene, Node& root)
{
    // Drawn over the dialogs, because helpers may fly out of one.
    auto& bag = AddHideableInventoryButton(root, 64);
    bag.GetNode().SetLayer(Layer::Dialog, 2);
    scene.BindInstance(bag);

    InstallChests(scene, root);
    InstallResourceBalance(scene);
    scene.Bind<CalendarRewardController>().Eager();
    CalendarRewardView::Build(scene.Get<MenuColumns>());
}

void AddAllRewardJourneyFunctions(JourneyFunctions& functions)
{
    AddInventoryJourneyFunctions(functions);
    AddRewardJourneyFunctions(functions);
}
}

Room RewardsRoom()
{
    return {
        .InstallForGame = InstallRewardsForGame,
        .InstallForScene = InstallRewardsForScene,
        .Dialogs =
            {
                DialogOf<InventoryDialogController>(),
                DialogOf<WelcomeGiftDialogController>(),
                DialogOf<CalendarNewDialogController>(),
                DialogOf<CalendarRewardDialogController>(),
            },
        .AddJourneyFunctions = AddAllRewardJourneyFunctions,
    };
}
