#pragma once

#include "game/placements/DialogPlacementType.h"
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
class PlacementsRemoteConfigBase : public JsonConfig<OrderedMap<std::string, std::vector<PlacementConfig>>>
{
public:
    using JsonConfig::JsonConfig;

    // Reports unknown placements to whoever writes the document. The game itself skips them.
    std::vector<std::string> FindUnknownMembers(const Json& config) const override
    {
        return UnknownMembers<OrderedMap<DialogPlacementType, std::vector<PlacementConfig>>>(config);
    }
};

class StaticDialogsPlacementsRemoteConfig : public PlacementsRemoteConfigBase
{
public:
    StaticDialogsPlacementsRemoteConfig() : PlacementsRemoteConfigBase("dialogs_placements_config") {}
};
