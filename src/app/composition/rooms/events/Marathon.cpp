#include "app/composition/Room.h"
#include "base/container/Container.h"
#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"
#include "game/events/buttons/ScheduleEventsButtonController.h"
#include "game/events/machine/running/EventMachineEventsProvider.h"
#include "game/events/marathon/MarathonButtonViews.h"
#include "game/events/marathon/MarathonEventController.h"
#include "game/events/marathon/MarathonEventDialogController.h"
#include "game/events/marathon/MarathonStartDialogController.h"

namespace
{
void InstallMarathonForGame(Container& game)
{
    game.Bind<MarathonRemoteConfig, IJsonConfig>();
    game.Bind<MarathonPlayerSettings>();
}

template <class View>
View& AddMarathonButton(ScheduleEventsButtonController& buttons)
{
    return buttons.AddEventButton<View>(EventMechanicType::KnowledgeEvent, "MarathonButton", "icons/marathon");
}

void InstallMarathonForScene(Container& scene, Node&)
{
    scene.Bind<MarathonEventController, BaseScheduleEventController>();
    AddMarathonButton<MarathonMainScreenButtonView>(scene.Get<MenuEventButtons>()).ShowTimeOnChip();
    AddMarathonButton<MarathonMainScreenButtonView>(scene.Get<FinalEventButtons>()).ShowTimeOnChip();
    auto& inLevel = AddMarathonButton<MarathonGameScreenButtonView>(scene.Get<LevelEventButtons>());
    inLevel.ShowScoreOnChip();
    scene.BindInstance(inLevel);
}

void AddMarathonJourneyFunctions(JourneyFunctions& functions)
{
    // Returns the active events of all kinds with their state, such as "KnowledgeEvent:Restored".
    functions.Add(
        "events",
        [](EventMachineEventsProvider& running)
        {
            Json names = Json::Array();
            for (const EventRecord& event : running.GetActiveEvents())
                names.Add(EnumName(event->EventMachineMechanicType) + ":" + EnumName(event->EventState));
            return names;
        });
    functions.Add("marathonPoints", [](MarathonEventController& marathon, int points) { marathon.AddScore(points); });
    functions.AddWayOut("MarathonStartDialogController/SkipButton");
}
}

Room MarathonRoom()
{
    return {
        .InstallForGame = InstallMarathonForGame,
        .InstallForScene = InstallMarathonForScene,
        .Dialogs = {DialogOf<MarathonStartDialogController>(), DialogOf<MarathonEventDialogController>()},
        .AddJourneyFunctions = AddMarathonJourneyFunctions,
    };
}
