#include "app/composition/Room.h"
#include "game/daily/collections/CollectionItemInfoDialogController.h"
#include "game/daily/collections/CollectionsController.h"
#include "game/daily/collections/RuvuvovodAllCollectedDialogController.h"
#include "game/daily/collections/RuvuvovodCollectionsDialogController.h"
#include "game/daily/collections/RuvuvovodUpdateDialogController.h"
#include "game/daily/DailyJourneyFunctions.h"
#include "game/daily/DailyLevelController.h"
#include "game/daily/level/DailyFishView.h"
#include "game/daily/level/RuvuvovodTutorialDialogController.h"
#include "game/daily/RuvuvovodBaseConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallDailyForGame(Container& game)
{
    game.Bind<WhirpoolCollectionRemoteConfig, IJsonConfig>();
    game.Bind<RuvuvovodDailyLevelRemoteConfig, IJsonConfig>();
    game.Bind<RuvuvovodRemoteConfig, IJsonConfig>();
    game.Bind<RuvuvovodBaseConfig>();
}

void InstallDailyForScene(Container& scene, Node&)
{
    scene.Bind<DailyLevelController>();
    scene.Bind<CollectionsController>();
    scene.Get<UIElementsPool>().AddTemplate<DailyFishView>({.InitialSize = 0});
}
}

Room DailyRoom()
{
    return {
        .InstallForGame = InstallDailyForGame,
        .InstallForScene = InstallDailyForScene,
        .Dialogs =
            {
                DialogOf<RuvuvovodTutorialDialogController>(),
                DialogOf<RuvuvovodUpdateDialogController>(),
                DialogOf<RuvuvovodCollectionsDialogController>(),
                DialogOf<RuvuvovodAllCollectedDialogController>(),
                DialogOf<CollectionItemInfoDialogController>(),
            },
        .AddJourneyFunctions = AddDailyJourneyFunctions,
    };
}
