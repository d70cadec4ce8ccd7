#include "app/MainStage.h"

#include "app/composition/Composition.h"
#include "app/start/GameInitializer.h"
#include "app/start/PlatformServicesInitializer.h"
#include "engine/app/Stage.h"

void BuildMainStage(Stage& stage)
{
    Container& services = stage.Services;
    Node& root = stage.Nodes.Root();
    // Comes first because it migrates old saved data, which everything below reads.
    InstallPlayerServices(services);
    InstallSounds(services);
    InstallLevels(services);
    services.Bind<PlatformServicesInitializer>();
    root.AddNode("GameInitializer").Add<GameInitializer>();

    InstallScreens(services, root);
    InstallEffects(services, root);
    InstallDialogs(services, root);
    InstallRoomsForScene(services, root);
}
