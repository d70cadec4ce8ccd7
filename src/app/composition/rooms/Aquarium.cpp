#include "app/composition/Room.h"
#include "game/aquarium/AquariumJourneyFunctions.h"
#include "game/aquarium/AquariumRemoteConfig.h"
#include "game/aquarium/AquariumSettings.h"
#include "game/aquarium/dialogs/AquariumEndDialogController.h"
#include "game/aquarium/dialogs/AquariumMetaInfoDialogController.h"
#include "game/aquarium/dialogs/AquariumShowcaseDialogController.h"
#include "game/aquarium/progress/AquariumRewardContentScreenView.h"
#include "game/aquarium/screen/AquariumScreenDialogController.h"
#include "game/aquarium/shop/AquariumShopDialogController.h"

namespace
{
void InstallAquariumForGame(Container& game)
{
    game.Bind<AquariumRemoteConfig, IJsonConfig>();
}

void InstallAquariumForScene(Container& scene, Node&)
{
    scene.Bind<AquariumSettings>().Eager();
    scene.Get<ScreensPool>().AddTemplate<AquariumRewardContentScreenView>({.InitialSize = 0});
}
}

Room AquariumRoom()
{
    return {
        .InstallForGame = InstallAquariumForGame,
        .InstallForScene = InstallAquariumForScene,
        .Dialogs =
            {
                DialogOf<AquariumScreenDialogController>(),
                DialogOf<AquariumShopDialogController>(),
                DialogOf<AquariumMetaInfoDialogController>(),
                DialogOf<AquariumShowcaseDialogController>(),
                DialogOf<AquariumEndDialogController>(),
            },
        .AddJourneyFunctions = AddAquariumJourneyFunctions,
    };
}
