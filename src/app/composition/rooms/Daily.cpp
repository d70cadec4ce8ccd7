#include "app/composition/Room.h"
#include "game/daily/DailyLevelConfig.h"
#include "game/daily/DailyLevelController.h"
#include "game/daily/DailyMechanicsController.h"
#include "game/daily/WhirpoolCollectionRemoteConfig.h"
#include "game/queues/PlannedDialogs.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallDailyForGame(Container& game)
{
    game.Bind<WhirpoolCollectionRemoteConfig, IJsonConfig>();
    game.Bind<RuvuvovodDailyLevelRemoteConfig, IJsonConfig>();

    game.Bind<DailyLevelController>();
    game.Bind<DailyMechanicsController>();
    game.Bind<DailyMechanicsGameManager>();
    game.Bind<DailyMechanicPlayerSettings>();
    game.Bind<EventStateController>();
}
}

Room DailyRoom()
{
    return {
        .ForGame = InstallDailyForGame,
        .Dialogs =
            {
                DialogOf<RuvuvovodUpdateDialogController>(),
                DialogOf<DailyMechanicTutorialDialogController>(),
            },
    };
}
