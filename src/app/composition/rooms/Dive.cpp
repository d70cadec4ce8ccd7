#include "app/composition/Room.h"
#include "game/dive/DepthSecretsEnergyController.h"
#include "game/dive/DepthSecretsMechanicResolver.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/dive/DepthSecretsRemoteConfig.h"
#include "game/queues/PlannedDialogs.h"
#include "kit/config/documents/IJsonConfig.h"
#include "kit/config/gates/ISoftLaunchMechanicResolver.h"

namespace
{
void InstallDiveForGame(Container& game)
{
    game.Bind<DepthSecretsRemoteConfig, IJsonConfig>();

    game.Bind<DepthSecretsPlayerSettings>();
    game.Bind<DepthSecretsEnergyController, IDepthSecretsEnergyTimerController>();
    game.Bind<DepthSecretsMechanicResolver, ISoftLaunchMechanicResolver>();
}
}

Room DiveRoom()
{
    return {
        .ForGame = InstallDiveForGame,
        .Dialogs = {DialogOf<DepthSecretsNewGameModeDialogController>()},
    };
}
