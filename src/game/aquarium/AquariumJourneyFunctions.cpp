#include "game/aquarium/AquariumJourneyFunctions.h"

#include "engine/journeys/JourneyFunctions.h"
#include "game/aquarium/AquariumPlayerSettings.h"

#include <optional>

void AddAquariumJourneyFunctions(JourneyFunctions& functions)
{
    functions.Add(
        "shells",
        [](AquariumPlayerSettings& aquarium, std::optional<int> count)
        {
            if (count)
                aquarium.SetShellsCount(*count);
            return aquarium.ShellsCount.Get();
        });
    functions.AddWayOut("AquariumComplete/ContinueButton");
    functions.AddWayOut("AquariumScreenDialogController/BackButton");
}
