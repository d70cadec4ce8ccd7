#include "app/composition/Room.h"
#include "game/rewards/roulette/RouletteController.h"
#include "game/rewards/roulette/RouletteDialogController.h"
#include "game/rewards/roulette/RouletteInfoDialog.h"
#include "game/rewards/roulette/RouletteJourneyFunctions.h"
#include "game/rewards/roulette/RoulettePlayerSettings.h"

namespace
{
void InstallRouletteForGame(Container& game)
{
    game.Bind<RouletteRemoteConfig, IJsonConfig>();
    game.Bind<RoulettePlayerSettings>();
}

void InstallRouletteForScene(Container& scene, Node&)
{
    scene.Bind<RouletteController>();
}
}

Room RouletteRoom()
{
    return {
        .InstallForGame = InstallRouletteForGame,
        .InstallForScene = InstallRouletteForScene,
        .Dialogs = {DialogOf<RouletteDialogController>(), DialogOf<RouletteInfoDialog>()},
        .AddJourneyFunctions = AddRouletteJourneyFunctions};
}
