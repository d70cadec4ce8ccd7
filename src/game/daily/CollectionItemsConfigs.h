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

    const std::string& GetSprite(const std::string& itemId) const { return ItemsSpritesMap.At(itemId); }
};

// In which order the monthly finds are handed out. Three numbers stand for each collection.
struct CollectionOrderConfig
{
    std::vector<int> CollectionItemsOrderIds{0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11};

    // The ids of the items. A number without an item is an error.
    std::vector<std::string> GetItemsOrder(const std::vector<CollectionSetConfig>& collections) const
    {
        std::vector<std::string> order;
        for (const int number : CollectionItemsOrderIds)
            order.push_back(collections.at(size_t(number / 3)).Items.at(size_t(number % 3)).ItemId);
        return order;
    }
};
