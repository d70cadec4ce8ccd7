#include "app/composition/Room.h"
#include "game/account/save/LeaderboardFirestoreSyncDialogController.h"
#include "game/screens/MenuColumns.h"
#include "game/teams/chat/ChatMessageControllers.h"
#include "game/teams/crest/TeamCrestEditDialogController.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/form/TeamEditDialogController.h"
#include "game/teams/pages/TeamInfoDialogController.h"
#include "game/teams/pages/TeammatesListElementController.h"
#include "game/teams/pages/TeamRosterElementController.h"
#include "game/teams/TeamJourneyFunctions.h"
#include "game/teams/TeamNotices.h"
#include "game/teams/TeamPlayer.h"
#include "game/teams/TeamsDialogController.h"
#include "game/teams/TeamsMainScreenButtonController.h"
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
    scene.Bind<TeamPlayer>();
    scene.Bind<FirestoreTeamsController, IAccountTeam>();
    scene.Bind<TeamNotices>();

    auto& pool = scene.Get<UIElementsPool>();
    pool.AddTemplate<TeamRosterElementController>({.InitialSize = 0});
    pool.AddTemplate<TeammatesListElementController>({.InitialSize = 0});
    pool.AddTemplate<ChatMessageSystemController>({.InitialSize = 0});
    pool.AddTemplate<ChatMessageFromMemberController>({.InitialSize = 0});
    pool.AddTemplate<ChatMessageHelpRequestController>({.InitialSize = 0});
    scene.BindInstance(TeamsMainScreenButtonController::AddTo(scene.Get<MenuColumns>()));
}
}

Room TeamsRoom()
{
    return {
        .InstallForGame = InstallTeamsForGame,
        .InstallForScene = InstallTeamsForScene,
        .Dialogs =
            {DialogOf<LeaderboardFirestoreSyncDialogController>(), DialogOf<TeamsDialogController>(),
             DialogOf<TeamsTutorialDialogController>(), DialogOf<TeamInfoDialogController>(),
             DialogOf<TeamEditDialogController>(), DialogOf<TeamCrestEditDialogController>()},
        .AddJourneyFunctions = AddTeamJourneyFunctions,
    };
}
