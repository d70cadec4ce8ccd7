#pragma once

#include "game/events/contest/FakeContestMemberData.h"
#include "kit/look/Colors.h"

#include <array>

// How the player or a rival looks.
struct RegattaMemberConfig
{
    const char* BoatSprite;
    // The frame around the whole lane.
    const char* FrameSprite;
    // The outline of the name's letters.
    Color NameColor;
};

struct RegattaAvatarConfig
{
    int Id = 0;
    std::string Sprite;
    bool NeedFlip = false;
};

struct RegattaViewConfig
{
    static constexpr RegattaMemberConfig Player{"scenes/sailboat", "panels/frame", Colors::TileToday};
    static constexpr RegattaMemberConfig Bot{"events/rival-boat", "", Colors::Foam};
    // Indexed by avatar id.
    static constexpr std::array AvatarConfigs{
        "creatures/avatar-axolotl", "creatures/avatar-bear",   "creatures/avatar-cat",     "creatures/avatar-octopus",
        "creatures/avatar-otter",   "creatures/avatar-parrot", "creatures/avatar-penguin", "creatures/avatar-puffin",
        "creatures/avatar-seal",    "creatures/avatar-turtle", "creatures/avatar-walrus",  "creatures/avatar-whale"};

    static const RegattaMemberConfig& MemberConfig(RegattaMemberType type)
    {
        return type == RegattaMemberType::Player ? Player : Bot;
    }
    // Unknown ids have no picture: a damaged save may contain any number.
    static RegattaAvatarConfig GetConfig(int id)
    {
        return size_t(id) < AvatarConfigs.size() ? RegattaAvatarConfig{id, AvatarConfigs[size_t(id)]}
                                                 : RegattaAvatarConfig{};
    }
};
