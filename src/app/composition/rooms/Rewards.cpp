#include "app/composition/Room.h"
#include "game/queues/PlannedDialogs.h"
#include "game/rewards/CalendarRewardPlayerSettings.h"
#include "game/rewards/FinalScreenRewardProgressView.h"
#include "game/rewards/InventoryController.h"
#include "game/rewards/InventoryPlayerSettings.h"
#include "game/rewards/LevelCompletionRewardController.h"
#include "game/rewards/MoneyBoxController.h"
#include "game/rewards/ResourceBalanceRewardRebalancer.h"
#include "game/rewards/RewardChestMechanicController.h"
#include "game/rewards/RewardChestMechanicRemoteConfig.h"
#include "game/rewards/RewardRoadPlayerSettings.h"
#include "game/rewards/RouletteGameButtonView.h"
#include "game/rewards/RouletteRemoteConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallRewardsForGame(Container& game)
{
    game.Bind<RewardChestMechanicRemoteConfig, IJsonConfig>();
    game.Bind<RouletteRemoteConfig, IJsonConfig>();

    game.Bind<InventoryController>();
    game.Bind<InventoryPlayerSettings>();
    game.Bind<ResourceBalanceRewardRebalancer, IResourceBalanceRewardRebalancer>();
    game.Bind<LevelCompletionRewardController>();
    game.Bind<MoneyBoxController>();
    game.Bind<CalendarRewardPlayerSettings>();
    game.Bind<RewardRoadPlayerSettings>();
    game.Bind<FinalScreenRewardProgressView>();
    game.Bind<RouletteGameButtonView>();
}

void InstallRewardsForScene(Container& scene, Node&)
{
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
                DialogOf<RewardRoadDialogController>(),
                DialogOf<WelcomeGiftDialogController>(),
                DialogOf<CalendarNewDialogController>(),
                DialogOf<CalendarRewardDialogController>(),
                DialogOf<MoneyBoxDialogController>(),
            },
    };
}
