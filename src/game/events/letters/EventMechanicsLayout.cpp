#include "game/events/letters/EventMechanicsLayout.h"

#include "base/container/Container.h"
#include "game/events/contest/level/FakeContestEventMechanicController.h"
#include "game/events/letters/EventMechanicsManager.h"
#include "game/events/letters/EventMechanicsScheduleController.h"
#include "game/events/letters/EventMechanicTutorial.h"
#include "game/events/letters/fishes/FishesEventMechanicController.h"
#include "game/events/letters/octopus/OctopusEventMechanicController.h"
#include "game/events/letters/stars/RedStarEventMechanicController.h"
#include "game/events/letters/stars/StarWordEventMechanicController.h"
#include "game/events/marathon/MarathonEventMechanicController.h"
#include "game/events/trading/level/CustomEventMechanicController.h"

void AddEventMechanics(Node& gamePanel, Container& services)
{
    Node& root = gamePanel.AddNode("EventMechanics");
    services.BindInstance(EventMechanicTutorial::Build(root));

    auto& schedule = root.Add<EventMechanicsScheduleController>();
    services.BindInstance(schedule);
    schedule.AddMechanic(EventMechanicType::KnowledgeEvent, root.Add<MarathonEventMechanicController>());
    schedule.AddMechanic(EventMechanicType::CustomEvent, root.Add<CustomEventMechanicController>());
    schedule.AddMechanic(EventMechanicType::FakeContest, root.Add<FakeContestEventMechanicController>());

    auto& stars = root.Add<StarWordEventMechanicController>();
    services.BindInstance(stars);
    services.BindInstance(root.Add<EventMechanicsManager>(EventMechanicsManager::Mechanics{
        {EventMechanicType::StarWord, stars},
        {EventMechanicType::RedStar, root.Add<RedStarEventMechanicController>()},
        {EventMechanicType::Octopus, root.Add<OctopusEventMechanicController>()},
        {EventMechanicType::TwoFishes, root.Add<FishesEventMechanicController>()},
    }));
}
