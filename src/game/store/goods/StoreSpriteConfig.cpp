#include "game/store/goods/StoreSpriteConfig.h"

#include "kit/goods/InventoryItemsSpriteConfig.h"

#include <algorithm>
#include <array>

std::string StoreSpriteConfig::GetGoodsSprite(ContainerItemType kind, int amount)
{
    constexpr std::array heapsFrom{0, 500, 1000, 2500, 4000};
    if (kind != ContainerItemType::Coins)
        return InventoryItemsSpriteConfig::GetSpriteOrNone(kind);
    return "items/coins-" +
           std::to_string(std::ranges::upper_bound(heapsFrom, std::max(amount, 0)) - heapsFrom.begin());
}

std::string StoreSpriteConfig::GetBundleSprite(const std::string& bundleIcon)
{
    return bundleIcon.empty() ? "items/chest-teal-open" : bundleIcon;
}
