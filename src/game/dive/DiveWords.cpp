#include "game/dive/DiveWords.h"

#include "engine/input/InputController.h"
#include "engine/journeys/JourneyWords.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "game/dive/progress/DepthSecretsServicesInitializer.h"

void AddDiveWords(JourneyWords& words)
{
    words.Add("energy", [](DepthSecretsEnergyRepository& energy) { return energy.CurrentEnergy(); });
    words.Add("diveLevel", [](DepthSecretsPlayerSettings& settings) { return settings.CurrentLevelId + 1; });
    // Of the last depth point that was reached.
    words.Add("depth", [](DepthSecretsProgressViewModelFactory& progress) { return progress.Create().Depth; });
    // While something plays that no finger may interrupt.
    words.Add("locked", [](InputController& input) { return input.IsLocked(); });
    words.Add(
        "diveTo",
        [](DepthSecretsCheatService& cheats, int levelNumber) { return cheats.TrySetLevelCheated(levelNumber); });
}
