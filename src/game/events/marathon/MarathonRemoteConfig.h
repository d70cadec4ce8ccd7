#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/GoodsChecks.h"

// The points that a step of the marathon requires, and its possible rewards.
struct MarathonStep
{
    OrderedMap<ContainerItemType, std::vector<int>> Rewards;
    int Points = 0;

    void Check() const
    {
        RefuseIf(Points < 1, "the step asks for nothing");
        RefuseIf(!GivesSomething(Rewards), "the step gives nothing");
    }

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

    void Check() const { RefuseIf(Steps.IsEmpty(), "there are no steps"); }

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
};
