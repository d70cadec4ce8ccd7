#include "game/rewards/roulette/RouletteJourneyFunctions.h"

#include "base/collections/Search.h"
#include "engine/drawing/Graphic.h"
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
    // How well the slots can be seen: 1 is completely.
    functions.Add(
        "helmAlpha",
        [](DialogsManager& dialogs)
        {
            const auto* slot = dialogs.GetNode().FindInSubtree<RouletteSlotView>();
            return slot->GetRewardTransform().Find<Graphic>()->Alpha();
        });
}
