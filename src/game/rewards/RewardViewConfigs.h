#pragma once

#include "base/enums/Enum.h"
#include "kit/look/Colors.h"

#include <array>

// The looks of chests, roads and calendars. The pictures of goods are those of InventoryItemsSpriteConfig.

// A step of the reward road.
ENUM(RoadElementState, Closed = 0, Opened = 1, Completed = 2)

struct RewardRoadElementColors
{
    Color BackgroundColor;
    Color ForegroundColor;
    Color TextColor;
    Color HeaderColor;
};

struct RewardRoadViewConfig
{
    // In the order of the states.
    std::array<RewardRoadElementColors, 3> StateColors{{
        {Colors::Grey, Colors::Ahead, Colors::TextOnGrey, Colors::TextOnGrey},
        {Colors::Sun, Colors::Paper, Colors::Ink, Colors::Ink},
        {Colors::KelpDeep, Colors::Foam, Colors::Ink, Colors::White},
    }};
    Color ShadowColor = Colors::Navy.WithAlpha(0.25f);

    const RewardRoadElementColors& GetColors(RoadElementState state) const { return StateColors.at(size_t(state)); }
};
