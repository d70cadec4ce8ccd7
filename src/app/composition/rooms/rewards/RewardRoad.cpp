#include "app/composition/Room.h"
#include "game/rewards/road/MainMenuRewardRoadButtonView.h"
#include "game/rewards/road/RewardRoadController.h"
#include "game/rewards/road/RewardRoadDialogController.h"
#include "game/screens/MenuColumns.h"

namespace
{
void InstallRewardRoadForGame(Container& game)
{
    game.Bind<RewardRoadRemoteConfig, IJsonConfig>();
    game.Bind<RewardRoadPlayerSettings>();
}

void InstallRewardRoadForScene(Container& scene, Node&)
{
    // Eager, because a step that was paid for just before the game ended is delivered at the next start.
    scene.Bind<RewardRoadController>().Eager();
    MainMenuRewardRoadButtonView::AddTo(scene.Get<MenuColumns>());
}
}

Room RewardRoadRoom()
{
    return {
        .InstallForGame = InstallRewardRoadForGame,
        .InstallForScene = InstallRewardRoadForScene,
        .Dialogs = {DialogOf<RewardRoadDialogController>()}};
}
