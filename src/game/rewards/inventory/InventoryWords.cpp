#include "game/rewards/inventory/InventoryWords.h"

#include "base/json/Records.h"
#include "engine/journeys/JourneyWords.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/player/coins/CoinsCounterService.h"

void AddInventoryWords(JourneyWords& words)
{
    words.Add(
        "items", [](InventoryController& inventory, std::string type)
        { return inventory.GetItemAmount(ParseEnum<ItemType>(type)); });
    words.Add(
        "give",
        [](InventoryController& inventory, CoinsCounterService& counter, Json goods)
        {
            inventory.DeliverShopGoods(
                ReadRecord<GoodsMap>(goods), BiAnalyticsHelper::BuildIncomeParameters(
                                                 "journey", CurrencySourceType::Meta, CurrencyMonetizationType::Free));
            counter.Validate();
        });
}
