#include "game/rewards/inventory/InventoryJourneyFunctions.h"

#include "base/json/Records.h"
#include "engine/journeys/JourneyFunctions.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/player/coins/CoinsCounterService.h"

void AddInventoryJourneyFunctions(JourneyFunctions& functions)
{
    functions.Add(
        "items", [](InventoryController& inventory, std::string type)
        { return inventory.GetItemAmount(ParseEnum<ItemType>(type)); });
    functions.Add(
        "give",
        [](InventoryController& inventory, CoinsCounterService& counter, Json goods)
        {
            inventory.DeliverShopGoods(
                ReadRecord<GoodsMap>(goods), BiAnalyticsHelper::BuildIncomeParameters(
                                                 "journey", CurrencySourceType::Meta, CurrencyMonetizationType::Free));
            counter.Validate();
        });
}
