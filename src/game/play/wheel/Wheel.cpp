#include "game/play/wheel/Wheel.h"

#include "game/play/wheel/CombineCharacterController.h"
#include "game/play/wheel/zones/CombineCharacterDataService.h"
#include "game/play/wheel/zones/CombineCharacterField.h"
#include "game/play/wheel/zones/CombineCharacterTracker.h"
#include "game/play/wheel/zones/CombineCharacterZoneProcessor.h"
#include "game/play/word/SelectedWordController.h"

void InstallWheel(Container& services, Node& panel, Node& strip, GameEntitiesPool& pool)
{
    pool.AddTemplate<BoardCharacterController>({.InitialSize = 7});
    pool.AddTemplate<SelectedWordCharacterController>({.InitialSize = 14});

    auto& wheel = CombineCharacterController::Build(panel, Place::Top({700, 700}, 26));
    services.BindInstance(wheel);
    services.BindInstance(*wheel.GetNode().Find<CombineCharacterField>());
    services.BindInstance(SelectedWordController::Build(strip));

    services.Bind<CombineCharacterDataService>();
    services.Bind<CombineCharacterZoneProcessor>();
    services.Bind<CombineCharacterTracker>();
}
