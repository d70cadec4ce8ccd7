#include "app/composition/Room.h"
#include "game/queues/PlannedDialogs.h"
#include "game/rewards/CalendarRewardPlayerSettings.h"
#include "game/rewards/chests/RewardChestMechanicRemoteConfig.h"
#include "game/rewards/chests/RewardHelper.h"
#include "game/rewards/chests/RewardPlayerSettings.h"
#include "game/rewards/FinalScreenRewardProgressView.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/rewards/inventory/InventoryDialogController.h"
#include "game/rewards/inventory/InventoryPlayerSettings.h"
#include "game/rewards/inventory/InventoryWords.h"
#include "game/rewards/LevelCompletionRewardController.h"
#include "game/rewards/levels/LevelCompletionRewardRemoteConfig.h"
#include "game/rewards/MoneyBoxController.h"
#include "game/rewards/ResourceBalanceRewardRebalancer.h"
#include "game/rewards/RewardChestMechanicController.h"
#include "game/rewards/RewardRoadPlayerSettings.h"
#include "game/rewards/road/RewardRoadRemoteConfig.h"
#include "game/rewards/RouletteGameButtonView.h"
#include "game/rewards/RouletteRemoteConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallRewardsForGame(Container& game)
{
    game.Bind<RewardChestMechanicRemoteConfig, IJsonConfig>();
    game.Bind<LevelCompletionRewardRemoteConfig, IJsonConfig>();
    game.Bind<RouletteRemoteConfig, IJsonConfig>();
    game.Bind<RewardRoadRemoteConfig, IJsonConfig>();

    game.Bind<InventoryPlayerSettings>();
    game.Bind<InventoryController, IInventoryController>();
    game.Bind<RewardPlayerSettings>();
    game.Bind<RewardHelper>();
    game.Bind<LevelCompletionRewardController>();
    game.Bind<MoneyBoxController>();
    game.Bind<CalendarRewardPlayerSettings>();
    game.Bind<RewardRoadPlayerSettings>();
    game.Bind<FinalScreenRewardProgressView>();
    game.Bind<RouletteGameButtonView>();
}

void InstallRewardsForScene(Container& scene, Node& root)
{
    // Helpers may come out of a dialog.
    auto& bag = AddHideableInventoryButton(root, 64);
    bag.GetNode().SetLayer(Layer::Dialog, 2);
    scene.BindInstance(bag);

    scene.Bind<ResourceBalanceRewardedChestRebalancer, IChestRebalancer>();
    scene.Bind<ResourceBalanceRouletteRewardRebalancer, IRouletteRebalancer>();
    scene.Bind<RewardChestMechanicController>();
}
}

Room RewardsRoom()
{
    return {
        .ForGame = InstallRewardsForGame,
        .ForScene = InstallRewardsForScene,
        .Dialogs =
            {
                DialogOf<InventoryDialogController>(),
                DialogOf<RewardRoadDialogController>(),
                DialogOf<WelcomeGiftDialogController>(),
                DialogOf<CalendarNewDialogController>(),
                DialogOf<CalendarRewardDialogController>(),
                DialogOf<MoneyBoxDialogController>(),
            },
        .AddWords = AddInventoryWords,
    };
}
