#include "game/rewards/roulette/RouletteJourneyFunctions.h"

#include "base/collections/Search.h"
#include "engine/journeys/JourneyFunctions.h"
#include "game/rewards/roulette/RouletteSlotView.h"
#include "kit/dialogs/DialogsManager.h"

void AddRouletteJourneyFunctions(JourneyFunctions& functions)
{
    // The slot under the pointer, counted from 1: the one that stands upright.
    functions.Add(
        "helmSlot",
        [](DialogsManager& dialogs)
        {
            const auto slots = dialogs.GetNode().FindAllInSubtree<RouletteSlotView>();
            const auto tilt = [](const RouletteSlotView* slot) { return -slot->GetNode().ToWorld().YY; };
            return ArgMin(slots, tilt) + 1;
        });
}
