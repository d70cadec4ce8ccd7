#include "app/composition/Room.h"
#include "game/teams/TeamsRemoteConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallTeamsForGame(Container& game)
{
    game.Bind<TeamsRemoteConfig, IJsonConfig>();
}
}

Room TeamsRoom()
{
    return {.ForGame = InstallTeamsForGame};
}
