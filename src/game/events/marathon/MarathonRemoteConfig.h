#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/ContainerItemType.h"

// What a step of a marathon asks for and brings.
struct MarathonStep
{
    OrderedMap<ContainerItemType, std::vector<int>> Rewards;
    int Points = 0;

    void Fields(Archive& a)
    {
        a("rewards", Rewards);
        a("points", Points);
    }
};

struct MarathonConfig
{
    bool HasSkipButton = false;
    OrderedMap<std::string, MarathonStep> Steps;

    void Fields(Archive& a)
    {
        a("has_skip_button", HasSkipButton);
        a("steps", Steps);
    }
};

class MarathonRemoteConfig : public JsonConfig<MarathonConfig>
{
public:
    MarathonRemoteConfig() : JsonConfig("knowledge_event_config") {}

    // Without the steps that have no reward to show.
    MarathonConfig GetConfigObject(const Json& config) const override;
};
