#include "app/composition/Room.h"
#include "app/developer/autoplay/CloseTasks.h"
#include "app/developer/autoplay/ContinueMainGameTask.h"
#include "app/developer/autoplay/DisableTasks.h"
#include "app/developer/autoplay/HintUseTask.h"
#include "app/developer/autoplay/MainGameAutoCompleter.h"
#include "app/developer/autoplay/SelectWordsTask.h"
#include "app/developer/autoplay/StopTasks.h"
#include "app/developer/cheats/CheatDialogController.h"
#include "app/developer/cheats/system/CheatConfigsDialogController.h"
#include "app/developer/cheats/system/FrameRateCounter.h"
#include "app/developer/cheats/system/MobileConsole.h"
#include "app/developer/DeveloperJourneyFunctions.h"
#include "game/mainlevels/MainGameController.h"

namespace
{
void InstallRobot(Container& scene, Node& root)
{
    scene.Bind<MainGameAutoCompleteConfig>();
    scene.Bind<AutoCompleteState>();
    scene.Bind<AutoCompleteRunner>();
    scene.BindInstance<MainGameAutoCompleter, IAutoCompleter>(
        MainGameAutoCompleter::Build(root.FindInSubtree<MainGameController>()->GetNode()));
    // The robot's tasks start in this order.
    scene.Bind<StopByClickTask, IAutoCompleteTask>();
    scene.Bind<StopByExitTask, IAutoCompleteTask>();
    scene.Bind<DisableAdsTask, IAutoCompleteTask>();
    scene.Bind<DisableInteractionTask, IAutoCompleteTask>();
    scene.Bind<CloseDialogTask, IAutoCompleteTask>();
    scene.Bind<CloseTutorialsTask, IAutoCompleteTask>();
    scene.Bind<SelectWordsTask, IAutoCompleteTask>();
    scene.Bind<HintUseTask, IAutoCompleteTask>();
    scene.Bind<ContinueMainGameTask, IAutoCompleteTask>();
}

void InstallDeveloperForScene(Container& scene, Node& root)
{
    scene.Bind<CheatPanelSettingsFeature, ISettingsFeature>();
    scene.BindInstance(MobileConsole::Build(root));
    scene.BindInstance(FrameRateCounter::Build(root));
    InstallRobot(scene, root);
}
}

Room DeveloperRoom()
{
    return {
        .InstallForScene = InstallDeveloperForScene,
        .Dialogs = {DialogOf<CheatDialogController>(), DialogOf<CheatConfigsDialogController>()},
        .AddJourneyFunctions = AddDeveloperJourneyFunctions,
    };
}
