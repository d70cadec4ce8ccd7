#pragma once

#include "kit/config/documents/JsonConfig.h"

// A dialog and when it may be shown.
struct PlacementConfig
{
    std::string Id;
    std::string Condition;

    void Fields(Archive& a)
    {
        a("Id", Id);
        a("Condition", Condition);
    }
};

// The dialogs of each placement, the most important first.
using PlacementsRemoteConfigBase = JsonConfig<OrderedMap<std::string, std::vector<PlacementConfig>>>;

class StaticDialogsPlacementsRemoteConfig : public PlacementsRemoteConfigBase
{
public:
    StaticDialogsPlacementsRemoteConfig() : PlacementsRemoteConfigBase("dialogs_placements_config") {}
};
