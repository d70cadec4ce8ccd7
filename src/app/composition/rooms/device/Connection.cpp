#include "app/composition/Room.h"
#include "game/connection/CheckInternetConnectionDialogController.h"
#include "game/connection/NoInternetBlockerDialogController.h"
#include "game/connection/NoInternetBlockerRemoteConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallConnectionForGame(Container& game)
{
    game.Bind<NoInternetBlockerRemoteConfig, IJsonConfig>();
}
}

Room ConnectionRoom()
{
    return {
        .InstallForGame = InstallConnectionForGame,
        .Dialogs =
            {
                DialogOf<NoInternetBlockerDialogController>(),
                DialogOf<CheckInternetConnectionDialogController>(),
            },
    };
}
