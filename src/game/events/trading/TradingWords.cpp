#include "game/events/trading/TradingWords.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyWords.h"
#include "game/events/trading/CustomEventEventController.h"

void AddTradingWords(JourneyWords& words)
{
    // The number of items in all tiers together.
    words.Add(
        "keepsakes",
        [](CustomEventInventory& inventory)
        {
            int sum = 0;
            for (const auto& [tier, count] : inventory.ItemsStored())
                sum += count;
            return sum;
        });
    // Adds this many items of each tier.
    words.Add(
        "giveKeepsakes",
        [](CustomEventEventController& trading, int count)
        {
            for (const CustomEventTier tier : CustomEventTiers)
                trading.Inventory().AddItem(tier, count);
            trading.UpdateTrades();
        });
    words.AddWayOut("CustomEventTradeDialogController/Explanation");
    words.AddWayOut("CustomEventStartDialogController/SkipButton");
}
