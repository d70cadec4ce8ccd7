#include "game/aquarium/AquariumWords.h"

#include "engine/journeys/JourneyWords.h"
#include "game/aquarium/AquariumPlayerSettings.h"

#include <optional>

void AddAquariumWords(JourneyWords& words)
{
    words.Add(
        "shells",
        [](AquariumPlayerSettings& aquarium, std::optional<int> count)
        {
            if (count)
                aquarium.SetShellsCount(*count);
            return aquarium.ShellsCount.Get();
        });
    words.AddWayOut("AquariumComplete/ContinueButton");
    words.AddWayOut("AquariumScreenDialogController/BackButton");
}
