#include "app/composition/Room.h"
#include "game/aquarium/AquariumRemoteConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallAquariumForGame(Container& game)
{
    game.Bind<AquariumRemoteConfig, IJsonConfig>();
}
}

Room AquariumRoom()
{
    return {.ForGame = InstallAquariumForGame};
}
