#include "kit/goods/GoodsChecks.h"

#include "kit/goods/InventoryItemsSpriteConfig.h"

#include <algorithm>

namespace
{
bool CanBeGiven(ContainerItemType kind, int amount)
{
    return InventoryItemsSpriteConfig::HasSprite(kind) && amount > 0;
}
}

bool GivesSomething(const GoodsMap& goods)
{
    return std::ranges::any_of(goods, [](const auto& part) { return CanBeGiven(part.first, part.second); }) &&
           std::ranges::none_of(goods, [](const auto& part) { return part.second < 0; });
}

bool GivesSomething(const OrderedMap<ContainerItemType, std::vector<int>>& choice)
{
    const auto isGood = [](const auto& part)
    { return !part.second.empty() && CanBeGiven(part.first, std::ranges::min(part.second)); };
    return !choice.IsEmpty() && std::ranges::all_of(choice, isGood);
}
