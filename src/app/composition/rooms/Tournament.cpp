#include "app/composition/Room.h"
#include "game/cove/MainMenuController.h"
#include "game/screens/MenuColumns.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/tournament/badges/RatingDialogController.h"
#include "game/tournament/badges/RatingViewSwitcherController.h"
#include "game/tournament/leaderboard/LeaderboardDocuments.h"
#include "game/tournament/leaderboard/LeaderboardMainScreenButtonController.h"
#include "game/tournament/leaderboard/LeaderboardPlayerSettings.h"
#include "game/tournament/leaderboard/LeaderboardTutorialDialogController.h"
#include "game/tournament/page/TournamentDialogs.h"
#include "game/tournament/page/TournamentToggleNotificationController.h"
#include "game/tournament/TournamentController.h"
#include "game/tournament/TournamentJourneyFunctions.h"
#include "game/tournament/TournamentMechanicResolver.h"

namespace
{
void InstallTournamentForGame(Container& game)
{
    game.Bind<TournamentPrizeRemoteConfig, IJsonConfig>();
    game.Bind<RealtimeDatabaseConsts>();
    game.Bind<RealtimeDatabaseProvider>();
    game.Bind<TournamentServices>();
    game.Bind<TournamentController, ITournamentOutcomeProvider>();
    game.Bind<LeaderboardPlayerSettings>();
    game.Bind<LeaderboardDocuments>();
    game.Bind<LeaderboardMechanicResolver, ISoftLaunchMechanicResolver>();
    game.Bind<TournamentMechanicResolver, ISoftLaunchMechanicResolver>();
}

void InstallTournamentForScene(Container& scene, Node&)
{
    RatingViewSwitcherController::BuildForMenu(scene.Get<MainMenuController>().GetNode());
    TournamentToggleNotificationController::AddTo(
        *scene.Get<NavBarController>().GetToggleByType(NavBarMenuElementType::Tournament));
    LeaderboardMainScreenButtonController::AddTo(scene.Get<MenuColumns>());
}
}

Room TournamentRoom()
{
    return {
        .InstallForGame = InstallTournamentForGame,
        .InstallForScene = InstallTournamentForScene,
        .Dialogs =
            {DialogOf<RatingDialogController>(), DialogOf<TournamentTutorialDialogController>(),
             DialogOf<TournamentScreenDialogController>(), DialogOf<LeaderboardTutorialDialogController>()},
        .AddJourneyFunctions = AddTournamentJourneyFunctions,
    };
}
