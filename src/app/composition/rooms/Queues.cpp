#include "app/composition/Room.h"
#include "game/placements/PlacementsRemoteConfig.h"
#include "game/placements/PromotionDialogsPlacementsRemoteConfig.h"
#include "game/queues/MainMenuDialogsRemoteConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallQueuesForGame(Container& game)
{
    game.Bind<MainMenuDialogsRemoteConfig, IJsonConfig>();
    game.Bind<PromotionDialogsPlacementsRemoteConfig, IJsonConfig>();
    game.Bind<StaticDialogsPlacementsRemoteConfig, IJsonConfig>();
}
}

Room QueuesRoom()
{
    return {.ForGame = InstallQueuesForGame};
}
