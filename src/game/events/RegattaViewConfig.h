#pragma once

#include "kit/look/Colors.h"

#include <array>

// Who sails in the contest.
enum class RegattaMemberType
{
    Player,
    Bot,
};

struct RegattaViewConfig
{
    const char* BoatSprite = "scenes/sailboat";
    const char* FrameSprite = "panels/frame";
    // By their ids.
    std::array<const char*, 12> Avatars{
        "creatures/avatar-axolotl", "creatures/avatar-bear",   "creatures/avatar-cat",     "creatures/avatar-octopus",
        "creatures/avatar-otter",   "creatures/avatar-parrot", "creatures/avatar-penguin", "creatures/avatar-puffin",
        "creatures/avatar-seal",    "creatures/avatar-turtle", "creatures/avatar-walrus",  "creatures/avatar-whale"};

    static constexpr Color NameColor(RegattaMemberType type)
    {
        return type == RegattaMemberType::Player ? Colors::CoralDeep : Colors::TextBlue;
    }
};
