#include "app/composition/Room.h"
#include "engine/journeys/JourneyFunctions.h"
#include "game/daily/starday/DailyMechanicsController.h"
#include "game/daily/starday/dialog/DailyMechanicTutorialDialogController.h"
#include "game/daily/starday/dialog/StarDayInfoView.h"
#include "game/daily/starday/finish/StarDayStateViews.h"
#include "game/daily/starday/level/StarDayLevelViews.h"
#include "game/daily/starday/StarDayHintRemoteConfig.h"

namespace
{
void InstallStarDayForGame(Container& game)
{
    game.Bind<StarDayHintRemoteConfig, IJsonConfig>();
    game.Bind<DailyMechanicPlayerSettings>();
}

// What Star Day adds to a level is installed by GamePanel.
void InstallStarDayForScene(Container& scene, Node& root)
{
    scene.BindInstance<DailyMechanicsController, IRewardEvents>(DailyMechanicsController::Build(root));

    auto& elements = scene.Get<UIElementsPool>();
    elements.AddTemplate<CharacterStarDayHintView>({.InitialSize = 0});
    elements.AddTemplate<DailyMechanicCounterView>({.InitialSize = 0});
    elements.AddTemplate<DailyMechanicMenuView>({.InitialSize = 0});
    elements.AddTemplate<StarDayInfoView>({.InitialSize = 0});
    scene.Get<ScreensPool>().AddTemplate<DailyMechanicEffectScreen>({.InitialSize = 0});
}

void AddStarDayJourneyFunctions(JourneyFunctions& functions)
{
    functions.Add(
        "starDay", [](DailyMechanicsController& mechanics) { mechanics.Activate(DailyMechanicType::StarDay); });
    functions.AddWayOut("DailyMechanicTutorialDialogController/ActionButton");
}
}

Room StarDayRoom()
{
    return {
        .InstallForGame = InstallStarDayForGame,
        .InstallForScene = InstallStarDayForScene,
        .Dialogs = {DialogOf<DailyMechanicTutorialDialogController>()},
        .AddJourneyFunctions = AddStarDayJourneyFunctions,
    };
}
