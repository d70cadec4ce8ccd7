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

// A day of the newer login calendar.
ENUM(CalendarDayState, Closed = 0, Opened = 1, Completed = 2)

struct CalendarDayColors
{
    Color BackgroundColor;
    Color ForegroundColor;
    Color TextColor;
};

struct CalendarNewConfig
{
    std::array<CalendarDayColors, 3> StateColors{{
        {Colors::Sand, Colors::Paper, Colors::InkSoft},
        {Colors::Ocean, Colors::Foam, Colors::White},
        {Colors::SandDeep, Colors::Paper, Colors::Ink},
    }};

    const CalendarDayColors& GetColors(CalendarDayState state) const { return StateColors.at(size_t(state)); }
};

// The older login calendar of seven days.
struct CalendarRewardGameConfig
{
    static constexpr int RewardLastDayNumber = 7;

    const char* ElementCoinsSprite = "items/coins-2";
    const char* ElementManyCoinsSprite = "items/coins-4";
    Color TextColor = Colors::Ink;
    Color TextOnColor = Colors::White;
    Color LockedTextColor = Colors::TextOnGrey;
    Color PositiveElementBackgroundColor = Colors::Sand;
    Color NegativeElementBackgroundColor = Colors::Ahead;
    Color PositiveItemViewBackgroundColor = Colors::Paper;
    Color NegativeItemViewBackgroundColor = Colors::Ahead;
    Color TakeActionColor = Colors::KelpDeep;
    Color NextDayActionColor = Colors::Ocean;

    // A day whose reward belongs to the rule of the day.
    const char* EventBackgroundSprite = "panels/card-violet";
    const char* EventLockIconSprite = "map/lock-mark";
    Color EventActiveColor = Colors::Violet;
    Color EventNextDayColor = Colors::Ocean;
    Color EventLockColor = Colors::Grey;
};
