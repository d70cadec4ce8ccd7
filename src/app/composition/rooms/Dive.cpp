#include "app/composition/Room.h"
#include "game/cove/MainMenuController.h"
#include "game/dive/DepthSecretsDialogs.h"
#include "game/dive/DepthSecretsMechanicResolver.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/dive/DepthSecretsStartButtonView.h"
#include "game/dive/DiveJourneyFunctions.h"
#include "game/dive/energy/DepthSecretsEnergyController.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "game/dive/energy/DepthSecretsRestoreEnergyDialogController.h"
#include "game/dive/level/DepthSecretsGameController.h"
#include "game/dive/level/DepthSecretsStartLevelHandler.h"
#include "game/dive/map/marks/DepthSecretsMarkLayers.h"
#include "game/dive/map/water/DepthSecretsBackgrounds.h"
#include "game/dive/map/water/DepthSecretsDecors.h"
#include "game/dive/map/water/DepthSecretsFishes.h"
#include "game/dive/map/water/DepthSecretsMapTicker.h"
#include "game/dive/progress/DepthSecretsServicesInitializer.h"
#include "game/play/facts/DepthSecretsFactsList.h"

namespace
{
void InstallDiveForGame(Container& game)
{
    game.Bind<DepthSecretsRemoteConfig, IJsonConfig>();
    game.Bind<DepthSecretsPlayerSettings>();
    game.Bind<DepthSecretsMechanicResolver, ISoftLaunchMechanicResolver>();
}

void InstallDiveProgress(Container& scene)
{
    scene.Bind<DepthSecretsLevelsScreenConfig>();
    scene.Bind<DepthSecretsLevelsService>();
    scene.Bind<DepthSecretsDepthPointsService>();
    scene.Bind<DepthSecretsProgressElementProvider>();
    scene.Bind<DepthSecretsProgressService>();
    scene.Bind<DepthSecretsLevelPassedHandler>();
    scene.Bind<DepthSecretsProgressViewModelFactory>();
    scene.Bind<DepthSecretsRewardGenerator>();
    scene.Bind<DepthSecretsRewardCommitService>();
    scene.Bind<DepthSecretsRewardService>();
    scene.Bind<DepthSecretsServicesInitializer>().Eager();
    scene.Bind<DepthSecretsLocaleChangedHandler>().Eager();
    scene.Bind<DepthSecretsCheatService>();
    scene.Bind<DepthSecretsStartLevelHandler>();
    scene.Bind<DepthSecretsLevelProgress>();
    scene.Bind<DepthSecretsFactsList>();
}

template <class Generator, class Model, class View>
void BindGeneratedLayer(Container& scene)
{
    scene.Bind<Generator, IScrollItemsGenerator<Model>, IScrollViewFactory<Model, View>>();
    scene.Bind<GeneratingScrollItemsSource<Model>, IScrollItemsSource<Model>>();
}

void InstallDiveMap(Container& scene, Node& root)
{
    scene.BindInstance(*root.FindInSubtree<ScrollViewsPool>());
    scene.BindInstance(*root.FindInSubtree<DepthSecretsMapTicker>());
    scene.Bind<DepthSecretsScreenGridService>();
    scene.Bind<DepthSecretsScreenDataService>();
    scene.Bind<
        DepthSecretsLevelsSource, IScrollItemsSource<DepthSecretsLevelModel>,
        IScrollViewFactory<DepthSecretsLevelModel, DepthSecretsLevelView>>();
    scene.Bind<
        DepthSecretsDepthPointsSource, IScrollItemsSource<DepthSecretsDepthPointModel>,
        IScrollViewFactory<DepthSecretsDepthPointModel, DepthSecretsDepthPointView>>();
    BindGeneratedLayer<DepthSecretsBackgroundsGenerator, DepthSecretsBackgroundModel, DepthSecretsBackgroundView>(
        scene);
    BindGeneratedLayer<DepthSecretsDecorsGenerator, DepthSecretsDecorModel, DepthSecretsDecorView>(scene);
    BindGeneratedLayer<DepthSecretsFishEmittersGenerator, DepthSecretsFishEmitterModel, DepthSecretsFishEmitterView>(
        scene);
}

void InstallDiveForScene(Container& scene, Node& root)
{
    InstallDiveProgress(scene);
    InstallDiveMap(scene, root);

    scene.Bind<DepthSecretsEnergyRepository>();
    scene.Bind<DepthSecretsLevelsEnergyService>();
    scene.Bind<DepthSecretsEnergyRestoreOnNewDayController>();
    scene.BindInstance<DepthSecretsEnergyController, IDepthSecretsEnergyTimerController>(
        root.AddNode("DiveEnergy").Add<DepthSecretsEnergyController>());

    scene.Bind<DepthSecretsStartButtonStateSelector>();
    DepthSecretsStartButtonView::Build(scene.Get<MainMenuController>().GetNode());
}
}

Room DiveRoom()
{
    return {
        .InstallForGame = InstallDiveForGame,
        .InstallForScene = InstallDiveForScene,
        .Dialogs =
            {DialogOf<DepthSecretsNewGameModeDialogController>(), DialogOf<DepthSecretsFinalDepthDialogController>(),
             DialogOf<DepthSecretsRestoreEnergyDialogController>()},
        .AddJourneyFunctions = AddDiveJourneyFunctions,
    };
}
