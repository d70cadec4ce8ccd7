#include "app/composition/Room.h"
#include "game/events/buttons/ScheduleEventsButtonController.h"
#include "game/events/contest/BotNames.h"
#include "game/events/contest/ContestJourneyFunctions.h"
#include "game/events/contest/dialog/FakeContestDialogController.h"
#include "game/events/contest/dialog/FakeContestTutorialDialogController.h"
#include "game/events/contest/FakeContestBotPoolController.h"
#include "game/events/contest/FakeContestButtons.h"
#include "game/events/contest/level/FakeContestCharacterEventMechanicView.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallContestForGame(Container& game)
{
    game.Bind<FakeContestRemoteConfig, IJsonConfig>();
    game.Bind<FakeContestPlayerSettings>();
    game.Bind<BotNamesProviderResourceFiles, IBotNamesProvider>();
}

template <class View>
View& AddContestButton(ScheduleEventsButtonController& buttons)
{
    return buttons.AddEventButton<View>(EventMechanicType::FakeContest, "ContestButton", "icons/contest");
}

void InstallContestForScene(Container& scene, Node&)
{
    scene.Bind<FakeContestBotPoolController>();
    scene.Bind<FakeContestEventController, BaseScheduleEventController>();
    scene.Bind<FakeContestMechanicAnimationConfig>();
    scene.Get<UIElementsPool>().AddTemplate<FakeContestCharacterEventMechanicView>({.InitialSize = 0});

    auto& onMenu = AddContestButton<FakeContestMainScreenButtonView>(scene.Get<MenuEventButtons>());
    onMenu.ShowTimeOnChip();
    onMenu.AddPlacePane();
    AddContestButton<FakeContestMainScreenButtonView>(scene.Get<FinalEventButtons>()).AddPlacePane();
    scene.BindInstance(AddContestButton<FakeContestGameScreenButtonView>(scene.Get<LevelEventButtons>()));
}
}

Room ContestRoom()
{
    return {
        .InstallForGame = InstallContestForGame,
        .InstallForScene = InstallContestForScene,
        .Dialogs = {DialogOf<FakeContestDialogController>(), DialogOf<FakeContestTutorialDialogController>()},
        .AddJourneyFunctions = AddContestJourneyFunctions,
    };
}
