#pragma once

#include "game/events/marathon/MarathonPlayerSettings.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/look/Colors.h"

// How a step of the marathon looks: its card, and the pill with its points.
struct MarathonProgressElementColors
{
    const char* Card;
    float ItemOpacity;
    Color CountTextColor;
    Color PointColor;
    Color PointTextColor;
};

namespace MarathonProgressElementStateConfig
{
inline MarathonProgressElementColors GetColors(MarathonProgressElementState state)
{
    if (state == MarathonProgressElementState::Opened)
        return {"panels/card-gold", 1, Colors::Ink, Colors::Violet, Colors::White};
    if (state == MarathonProgressElementState::Completed)
        return {"panels/card", 0.6f, Colors::InkSoft, Colors::KelpDeep, Colors::White};
    return {"panels/card", 0.55f, Colors::InkSoft, Colors::Grey, Colors::TextOnGrey};
}

inline std::string GetItemSprite(ContainerItemType reward)
{
    return InventoryItemsSpriteConfig::GetSpriteOrNone(reward);
}
}
