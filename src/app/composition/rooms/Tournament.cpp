#include "app/composition/Room.h"
#include "game/tournament/RatingViewSwitcherController.h"
#include "game/tournament/TournamentController.h"
#include "game/tournament/TournamentMechanicResolver.h"
#include "game/tournament/TournamentPrizeRemoteConfig.h"
#include "kit/config/documents/IJsonConfig.h"
#include "kit/config/gates/ISoftLaunchMechanicResolver.h"

namespace
{
void InstallTournamentForGame(Container& game)
{
    game.Bind<TournamentPrizeRemoteConfig, IJsonConfig>();

    game.Bind<TournamentController>();
    game.Bind<RatingViewSwitcherController>();
    game.Bind<LeaderboardMechanicResolver, ISoftLaunchMechanicResolver>();
    game.Bind<TournamentMechanicResolver, ISoftLaunchMechanicResolver>();
}
}

Room TournamentRoom()
{
    return {.ForGame = InstallTournamentForGame};
}
