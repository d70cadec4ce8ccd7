#include "app/composition/Room.h"
#include "game/levels/database/LevelsDatabaseRemoteConfig.h"
#include "game/levels/LevelsPlayerSettings.h"
#include "game/levels/selection/LevelBalanceSystemConfig.h"
#include "game/levels/unlocking/GameElements.h"
#include "game/levels/unlocking/UnLockerConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallLevelsForGame(Container& game)
{
    game.Bind<LevelsDatabaseCommonRemoteConfig, IJsonConfig>();
    game.Bind<LevelsDatabaseCrosswordRemoteConfig, IJsonConfig>();
    game.Bind<LevelBalanceSystemRemoteConfig, IJsonConfig>();
    game.Bind<GameElementsUnlockRemoteConfig, IJsonConfig>();
    game.Bind<GameElements>();
    game.Bind<LevelsPlayerSettings>();
}
}

Room LevelsRoom()
{
    return {.InstallForGame = InstallLevelsForGame};
}
