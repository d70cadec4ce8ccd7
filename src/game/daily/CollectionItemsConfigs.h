#pragma once

#include "game/daily/CollectionSetConfig.h"

// The pictures of the monthly finds, by their ids.
struct CollectionItemsSpritesConfig
{
    OrderedMap<std::string, std::string> ItemsSpritesMap{
        {"scallop", "items/scallop"}, {"whelk", "items/whelk"},       {"oyster", "items/oyster"},
        {"anchor", "icons/anchor"},   {"lifebuoy", "icons/lifebuoy"}, {"lighthouse", "items/lighthouse"},
        {"compass", "items/compass"}, {"spyglass", "items/spyglass"}, {"lantern", "items/lantern"},
        {"amphora", "items/amphora"}, {"crown", "icons/crown"},       {"pearl", "icons/pearl"},
    };

    // Finds that only a newer document knows have no picture here, and are shown as a gift.
    std::string GetSprite(const std::string& itemId) const
    {
        const std::string* sprite = ItemsSpritesMap.Find(itemId);
        return sprite ? *sprite : "icons/gift";
    }
};

// The order in which the monthly finds are handed out. Each collection has three numbers: the first 0 to 2, the next 3
// to 5, and so on.
struct CollectionOrderConfig
{
    std::vector<int> CollectionItemsOrderIds{0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11};

    // The ids of all items, each once. Numbers without an item are skipped; items without a number come last.
    std::vector<std::string> GetItemsOrder(const std::vector<CollectionSetConfig>& collections) const
    {
        constexpr size_t size = CollectionsConstants::ItemsCountInCollection;
        OrderedMap<std::string, bool> order;
        for (const int number : CollectionItemsOrderIds)
        {
            const size_t collection = size_t(number) / size;
            const size_t item = size_t(number) % size;
            if (collection < collections.size() && item < collections[collection].Items.size())
                order.Set(collections[collection].Items[item].ItemId, true);
        }
        for (const CollectionSetConfig& collection : collections)
            for (const CollectionItemConfig& item : collection.Items)
                order.Set(item.ItemId, true);
        return order.Keys();
    }
};
