#pragma once

#include "game/daily/CollectionSetConfig.h"
#include "kit/config/documents/JsonConfig.h"

// The collections of the calendar, in their order.
class WhirpoolCollectionRemoteConfig : public JsonConfig<std::vector<CollectionSetConfig>>
{
public:
    WhirpoolCollectionRemoteConfig() : JsonConfig("ruvuvovod_collections_config") {}

    void Check(const std::vector<CollectionSetConfig>& collections) const override
    {
        RefuseIf(collections.empty(), "there is nothing to collect");
    }

    // The items of all collections.
    std::vector<CollectionItemConfig> GetItemsConfigData() const
    {
        std::vector<CollectionItemConfig> items;
        for (const CollectionSetConfig& collection : GetConfigData())
            items.insert(items.end(), collection.Items.begin(), collection.Items.end());
        return items;
    }
};
