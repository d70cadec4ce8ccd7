#include "app/composition/Room.h"
#include "game/events/CustomEventPlayerSettings.h"
#include "game/events/EventMachineController.h"
#include "game/events/EventMachinePromotionsProvider.h"
#include "game/events/EventMechanicResolvers.h"
#include "game/events/EventMechanicsManager.h"
#include "game/events/EventSchedulePlayerSettings.h"
#include "game/events/EventScheduleRemoteConfig.h"
#include "game/events/FakeContestEventController.h"
#include "game/events/FakeContestRemoteConfig.h"
#include "game/events/machine/EventMachineModelSourcePrefs.h"
#include "game/events/MarathonRemoteConfig.h"
#include "game/events/ScheduleEventsButtonAnimator.h"
#include "game/events/ScheduleEventsButtonController.h"
#include "game/queues/PlannedDialogs.h"
#include "kit/config/documents/IJsonConfig.h"
#include "kit/config/gates/ISoftLaunchMechanicResolver.h"

namespace
{
void InstallEventsForGame(Container& game)
{
    game.Bind<EventScheduleRemoteConfig, IJsonConfig>();
    game.Bind<FakeContestRemoteConfig, IJsonConfig>();
    game.Bind<MarathonRemoteConfig, IJsonConfig>();

    game.Bind<FakeContestEventController>();
    game.Bind<EventMachineController>();
    game.Bind<EventMachinePromotionsProvider, IEventMachinePromotionsProvider>();
    game.Bind<EventMachineModelSourcePrefs>();
    game.Bind<EventSchedulePlayerSettings>();
    game.Bind<CustomEventPlayerSettings>();
    game.Bind<EventMechanicsManager>();
    game.Bind<ScheduleEventsButtonController>();
    game.Bind<FakeContestMainScreenButtonView>();
    game.Bind<ScheduleEventsButtonAnimator>();
    game.Bind<CustomEventMechanicResolver, ISoftLaunchMechanicResolver>();
    game.Bind<MarathonEventMechanicResolver, ISoftLaunchMechanicResolver>();
}
}

Room EventsRoom()
{
    return {
        .ForGame = InstallEventsForGame,
        .Dialogs = {DialogOf<FakeContestDialogController>()},
    };
}
