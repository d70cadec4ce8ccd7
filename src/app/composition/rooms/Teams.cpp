#include "app/composition/Room.h"
#include "game/account/save/LeaderboardFirestoreSyncDialogController.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "game/teams/TeamsRemoteConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallTeamsForGame(Container& game)
{
    game.Bind<TeamsRemoteConfig, IJsonConfig>();
    game.Bind<TeamsPlayerSettings>();
}

void InstallTeamsForScene(Container& scene, Node&)
{
    scene.Bind<FirestoreTeamsController>();
}
}

Room TeamsRoom()
{
    return {
        .ForGame = InstallTeamsForGame,
        .ForScene = InstallTeamsForScene,
        .Dialogs = {DialogOf<LeaderboardFirestoreSyncDialogController>()}};
}
