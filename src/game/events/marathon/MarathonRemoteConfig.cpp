#include "game/events/marathon/MarathonRemoteConfig.h"

#include "base/log/Dbg.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"

MarathonConfig MarathonRemoteConfig::GetConfigObject(const Json& config) const
{
    MarathonConfig marathon = JsonConfig::GetConfigObject(config);
    if (marathon.Steps.IsEmpty())
        Dbg::LogWarning("[Marathon]", "The document has no steps");
    for (const std::string& name : marathon.Steps.Keys())
    {
        auto& rewards = marathon.Steps.At(name).Rewards;
        for (const ContainerItemType type : rewards.Keys())
            if (!InventoryItemsSpriteConfig::HasSprite(type))
                rewards.Remove(type);
        if (!rewards.IsEmpty())
            continue;
        Dbg::LogWarning("[Marathon]", "Step " + name + " is dropped: it has no reward with a picture");
        marathon.Steps.Remove(name);
    }
    return marathon;
}
