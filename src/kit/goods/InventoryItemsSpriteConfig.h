#pragma once

#include "base/errors/Errors.h"
#include "kit/goods/ContainerItemType.h"
#include "kit/goods/ItemType.h"

// The pictures of goods, the same in bag, shop, chests, calendars and reminders. Retired goods have none; asking for
// one throws.
struct InventoryItemsSpriteConfig
{
    static bool HasSprite(ContainerItemType itemType)
    {
        return (itemType >= ContainerItemType::Coins && itemType <= ContainerItemType::Spins) ||
               itemType == ContainerItemType::SpinsPurchased;
    }

    static std::string GetContainerItemSprite(ContainerItemType itemType)
    {
        switch (itemType)
        {
        case ContainerItemType::Coins:
            return "icons/coin";
        case ContainerItemType::Hint_1:
            return "icons/hint-seahorse";
        case ContainerItemType::Hint_2:
            return "icons/hint-crab";
        case ContainerItemType::Hint_3:
            return "icons/hint-jellyfish";
        case ContainerItemType::Hint_4:
            return "icons/hint-starfish";
        case ContainerItemType::Spins:
        case ContainerItemType::SpinsPurchased:
            return "icons/spin";
        case ContainerItemType::DisableAds:
            return "icons/no-ads";
        default:
            throw MissingKey("Can't find key \"" + EnumName(itemType) + "\"");
        }
    }

    // For unchecked goods from a document: empty if they have no picture.
    static std::string GetSpriteOrNone(ContainerItemType itemType)
    {
        return HasSprite(itemType) ? GetContainerItemSprite(itemType) : "";
    }

    static std::string GetInventoryItemSprite(ItemType type)
    {
        const bool isHint = type >= ItemType::Hint1 && type <= ItemType::Hint4;
        return GetContainerItemSprite(isHint ? ContainerItemType(type) : ContainerItemType::Spins);
    }
};
