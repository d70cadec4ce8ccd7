#include "game/store/goods/StoreSpriteConfig.h"

#include "kit/goods/InventoryItemsSpriteConfig.h"

#include <algorithm>
#include <array>

std::string StoreSpriteConfig::OfGoods(ContainerItemType kind, int amount)
{
    constexpr std::array heapsFrom{0, 500, 1000, 2500, 4000};
    switch (kind)
    {
    case ContainerItemType::Coins:
        return "items/coins-" +
               std::to_string(std::ranges::upper_bound(heapsFrom, std::max(amount, 0)) - heapsFrom.begin());
    case ContainerItemType::Hint_1:
    case ContainerItemType::Hint_2:
    case ContainerItemType::Hint_3:
    case ContainerItemType::Hint_4:
    case ContainerItemType::Spins:
    case ContainerItemType::SpinsPurchased:
    case ContainerItemType::DisableAds:
        return InventoryItemsSpriteConfig::GetContainerItemSprite(kind);
    default:
        return "";
    }
}

std::string StoreSpriteConfig::OfBundle(const std::string& bundleIcon)
{
    return bundleIcon.empty() ? "items/chest-teal-open" : bundleIcon;
}
