#include "game/events/trading/TradingJourneyFunctions.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"
#include "game/events/trading/CustomEventEventController.h"

void AddTradingJourneyFunctions(JourneyFunctions& functions)
{
    // The number of items in all tiers together.
    functions.Add(
        "keepsakes",
        [](CustomEventInventory& inventory)
        {
            int sum = 0;
            for (const auto& [tier, count] : inventory.ItemsStored())
                sum += count;
            return sum;
        });
    // Adds this many items of each tier.
    functions.Add(
        "giveKeepsakes",
        [](CustomEventEventController& trading, int count)
        {
            for (const CustomEventTier tier : CustomEventTiers)
                trading.Inventory().AddItem(tier, count);
            trading.UpdateTrades();
        });
    functions.AddWayOut("CustomEventTradeDialogController/Explanation");
    functions.AddWayOut("CustomEventStartDialogController/SkipButton");
}
