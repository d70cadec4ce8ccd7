#pragma once

#include "base/json/Archive.h"

namespace CollectionsConstants
{
constexpr int ItemsCountInCollection = 3;
}

struct CollectionItemConfig
{
    std::string ItemId;

    void Check() const { RefuseIf(ItemId.empty(), "the find has no id"); }

    void Fields(Archive& a) { a("item_id", ItemId); }
};

// A collection of three finds, which come out of the calendar's chests. The last one is the rare one.
struct CollectionSetConfig
{
    std::string CollectionId;
    int Priority = 0;
    std::vector<CollectionItemConfig> Items;

    void Check() const
    {
        RefuseIf(Items.size() != CollectionsConstants::ItemsCountInCollection, "a collection has 3 finds");
    }

    void Fields(Archive& a)
    {
        a("collection_id", CollectionId);
        a("priority", Priority);
        a("items", Items);
    }
};
