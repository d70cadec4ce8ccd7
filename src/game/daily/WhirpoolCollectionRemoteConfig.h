#pragma once

#include "game/config/documents/JsonConfig.h"
#include "game/daily/CollectionSetConfig.h"

// The collections of the calendar, in their order.
class WhirpoolCollectionRemoteConfig : public JsonConfig<std::vector<CollectionSetConfig>>
{
public:
    WhirpoolCollectionRemoteConfig() : JsonConfig("ruvuvovod_collections_config") {}
};
