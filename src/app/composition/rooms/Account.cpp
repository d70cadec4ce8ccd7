#include "app/composition/Room.h"
#include "game/account/SyncController.h"
#include "game/queues/PlannedDialogs.h"

namespace
{
void InstallAccountForGame(Container& game)
{
    game.Bind<SyncController>();
}
}

Room AccountRoom()
{
    return {
        .ForGame = InstallAccountForGame,
        .Dialogs = {DialogOf<FirestoreSyncDialogController>()},
    };
}
