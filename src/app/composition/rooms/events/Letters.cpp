#include "app/composition/Room.h"
#include "game/events/letters/fishes/FishViews.h"
#include "game/events/letters/LetterJourneyFunctions.h"
#include "game/events/letters/octopus/OctopusCharacterEventMechanicView.h"
#include "game/events/letters/stars/StarViews.h"

namespace
{
void InstallLettersForScene(Container& scene, Node&)
{
    auto& pool = scene.Get<UIElementsPool>();
    pool.AddTemplate<StarCharacterEventMechanicView>({.InitialSize = 0});
    pool.AddTemplate<RedStarCharacterEventMechanicView>({.InitialSize = 0});
    pool.AddTemplate<OctopusCharacterEventMechanicView>({.InitialSize = 0});
    pool.AddTemplate<FishesCharacterEventMechanicView>({.InitialSize = 0});
    pool.AddTemplate<MovableFishEventMechanicView>({.InitialSize = 0});
}
}

Room LettersRoom()
{
    return {.InstallForScene = InstallLettersForScene, .AddJourneyFunctions = AddLetterJourneyFunctions};
}
