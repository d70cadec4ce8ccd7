#include "game/app/MainStage.h"

#include "engine/app/Stage.h"
#include "game/app/composition/Composition.h"
#include "game/app/start/GameInitializer.h"
#include "game/app/start/PlatformServicesInitializer.h"
#include "game/rewards/RewardChestMechanicController.h"

void BuildMainStage(Stage& stage)
{
    Container& services = stage.Services;
    Node& root = stage.Nodes.Root();
    // First of all: old saved data are brought up to date before anybody reads them.
    InstallPlayerServices(services);
    InstallSounds(services);
    InstallLevels(services);
    InstallMeanings(services);
    services.Bind<PlatformServicesInitializer>();
    root.AddNode("GameInitializer").Add<GameInitializer>();

    InstallScreens(services, root);
    InstallEffects(services, root);
    // Its coins fly to the counter of this scene.
    services.Bind<RewardChestMechanicController>();
    InstallDialogs(services, root);
}
