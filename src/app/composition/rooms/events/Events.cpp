#include "app/composition/Composition.h"
#include "app/composition/Room.h"
#include "base/container/Container.h"
#include "game/events/buttons/EventMachineSpoilersProvider.h"
#include "game/events/buttons/ScheduleEventsButtonController.h"
#include "game/events/EventScheduleConfigModel.h"
#include "game/events/EventSchedulePlayerSettings.h"
#include "game/events/machine/EventMachineController.h"
#include "game/events/machine/EventMachineModelSourcePrefs.h"
#include "game/events/machine/EventMechanicResolvers.h"
#include "game/events/machine/EventMechanicsConfigSet.h"
#include "game/events/machine/EventMechanicsPlayerSettings.h"
#include "game/events/machine/running/EventControllersProcessor.h"
#include "game/events/machine/running/EventMachineDefault.h"
#include "game/events/machine/running/EventMachineEventsProvider.h"
#include "game/events/machine/running/EventMachineEventTimers.h"
#include "game/events/machine/schedule/EventMachineEventProcessors.h"
#include "game/events/machine/schedule/EventMachineEventsSource.h"
#include "game/events/machine/schedule/EventMachineLockProvider.h"
#include "game/events/machine/schedule/InstallDateProviders.h"
#include "game/events/machine/SchedulePromotionControllers.h"
#include "game/events/trading/CustomEventPlayerSettings.h"
#include "kit/widgets/panels/PanePrizeItemView.h"

namespace
{
void InstallEventsForGame(Container& game)
{
    game.Bind<EventMachineRemoteConfig, IJsonConfig>();
    game.Bind<EventMechanicsRemoteConfig, IJsonConfig>();
    game.Bind<EventSpoilersRemoteConfig, IJsonConfig>();
    game.Bind<EventScheduleRemoteConfig, IJsonConfig>();
    game.Bind<EventScheduleConfigModel>();
    game.Bind<EventMechanicsConfigSet>();
    game.Bind<EventMechanicsPlayerSettings>();
    game.Bind<EventSchedulePlayerSettings>();
    game.Bind<EventScheduleAvailableEventsProvider>();
    game.Bind<CustomEventMechanicResolver, ISoftLaunchMechanicResolver>();
    game.Bind<MarathonEventMechanicResolver, ISoftLaunchMechanicResolver>();

    game.Bind<CustomEventPlayerSettings>();
}

void InstallEventsForScene(Container& scene, Node& root)
{
    InstallEventMachine(scene);
    scene.Bind<EventMachineSpoilersProvider>();
    scene.BindInstance(MenuEventButtons::AddTo(scene.Get<MenuColumns>()));
    scene.BindInstance(*root.FindInSubtree<LevelEventButtons>());
    scene.BindInstance(*root.FindInSubtree<FinalEventButtons>());
    scene.Get<UIElementsPool>().AddTemplate<PanePrizeItemView>({.InitialSize = 0});
}
}

void InstallEventMachine(Container& scene)
{
    scene.Bind<EventMachineDefault, IEventMachine>();
    scene.Bind<EventMachineModelSourcePrefs, IEventMachineModelSource>();
    scene.Bind<EventMachineEventsProvider>();
    scene.Bind<EventMachineEventTimers>();
    scene.Bind<EventControllersProcessor>();
    scene.Bind<EventMachineController, IPromotionEvents>();
    scene.Bind<EventMachineInitializer, IRemoteConfigOnLoadedListener>();

    scene.Bind<EventMachineEventsSourceRemoteConfig, IEventMachineEventsSource>();
    scene.Bind<EventMachineEventTypesProvider>();
    scene.Bind<EventMachineEventUtilities>();
    scene.Bind<RuntimeInstallDateProvider, IInstallDateProvider>();
    scene.Bind<LockEventsProviderConfigSet, ILockEventsProvider>();
    scene.Bind<EventMachineLockProvider>();
    scene.Bind<EventMachineSingleEventsProcessor, IEventsProcessor>();
    scene.Bind<EventMachineCyclicalEventsProcessor, IEventsProcessor>();
    scene.Bind<EventMachinePromotionsProcessor, IEventsProcessor>();
    scene.Bind<EventMachineEventProcessors>();
    scene.Bind<EventMachinePromotionsProvider, IEventMachinePromotionsProvider>();
    scene.Bind<SchedulePromotionControllerChristmasPromo, BaseScheduleEventController>();
}

Room EventsRoom()
{
    return {
        .InstallForGame = InstallEventsForGame,
        .InstallForScene = InstallEventsForScene,
    };
}
