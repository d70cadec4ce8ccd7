#pragma once

#include "kit/goods/InventoryItemsSpriteConfig.h"

// The pictures of the gifts that reminders bring.
struct LocalNotificationsSpriteConfig
{
    static std::string GetContentImageSprite(std::string_view iconId)
    {
        return iconId == "gift_coins" ? "items/coins-3" : iconId == "gift_chest" ? "items/chest-teal" : "icons/gift";
    }
    static std::string GetItemSprite(ContainerItemType type)
    {
        return InventoryItemsSpriteConfig::GetSpriteOrNone(type);
    }
};
