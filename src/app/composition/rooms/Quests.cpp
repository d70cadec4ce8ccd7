#include "app/composition/Room.h"
#include "game/quests/QuestsEvents.h"
#include "game/quests/QuestsNotificationsQueue.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/quests/QuestsRemoteConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallQuestsForGame(Container& game)
{
    game.Bind<QuestsRemoteConfig, IJsonConfig>();

    game.Bind<QuestsEvents>();
    game.Bind<QuestsNotificationsQueue>();
    game.Bind<QuestsPlayerSettings>();
}
}

Room QuestsRoom()
{
    return {.ForGame = InstallQuestsForGame};
}
