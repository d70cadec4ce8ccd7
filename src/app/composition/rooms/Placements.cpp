#include "app/composition/Room.h"
#include "game/cove/MainMenuDialogsRemoteConfig.h"
#include "game/placements/PlacementsPlayerSettings.h"
#include "game/placements/PlacementsRemoteConfig.h"
#include "game/placements/PromotionDialogsPlacementsRemoteConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallPlacementsForGame(Container& game)
{
    game.Bind<MainMenuDialogsRemoteConfig, IJsonConfig>();
    game.Bind<PromotionDialogsPlacementsRemoteConfig, IJsonConfig>();
    game.Bind<StaticDialogsPlacementsRemoteConfig, IJsonConfig>();
    game.Bind<PlacementsPlayerSettings>();
}
}

Room PlacementsRoom()
{
    return {.InstallForGame = InstallPlacementsForGame};
}
