#include "game/app/MainStage.h"

#include "engine/app/Stage.h"
#include "game/app/composition/Composition.h"
#include "game/app/start/GameInitializer.h"
#include "game/app/start/PlatformServicesInitializer.h"
#include "game/play/meanings/Meanings.h"
#include "game/play/panel/GamePanel.h"
#include "game/rewards/RewardChestMechanicController.h"
#include "game/screens/BlackScreen.h"
#include "game/screens/menu/MainMenuScreen.h"
#include "game/screens/router/GameRouterController.h"

void BuildMainStage(Stage& stage)
{
    Container& services = stage.Services;
    // First of all: old saved data are brought up to date before anybody reads them.
    InstallPlayerServices(services);
    InstallSounds(services);
    services.Bind<PlatformServicesInitializer>();
    services.Bind<RouterViewConfig>();
    services.Bind<GameRouterController>();

    InstallLevels(services);
    InstallMeanings(services);
    Node& root = stage.Nodes.Root();
    root.AddNode("GameInitializer").Add<GameInitializer>();
    GamePanel::Build(root);
    InstallMainMenu(services, root);
    services.BindInstance(BlackScreen::Build(root));
    InstallEffects(services, root);
    // Its coins fly to the counter of this scene.
    services.Bind<RewardChestMechanicController>();
    InstallDialogs(services, root);
}
