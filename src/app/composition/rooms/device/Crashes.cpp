#include "app/composition/Room.h"
#include "app/journeys/JourneyCrashes.h"
#include "game/analytics/bi/ReportedCrashes.h"
#include "services/crashes/CrashSimulator.h"

namespace
{
// The program creates the crash handler and binds it before the game starts.
void InstallCrashesForGame(Container& game)
{
    if (!game.TryGet<CrashHandler>())
        return;
    game.Bind<ReportedCrashes, Bi::ICrashInfoSource, ILastCrashes>();
    game.Bind<CrashSimulator>();
}

std::unique_ptr<JourneyWorldPart> MakeJourneyCrashes(JourneyWorld&)
{
    return std::make_unique<JourneyCrashes>();
}
}

Room CrashesRoom()
{
    return {.InstallForGame = InstallCrashesForGame, .MakeWorldPart = MakeJourneyCrashes};
}
