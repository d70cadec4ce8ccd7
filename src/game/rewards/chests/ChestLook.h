#pragma once

#include "kit/look/Colors.h"

#include <string_view>

// The pictures of a chest, the colour of the way to it and that of its light.
struct ChestLook
{
    const char* Closed;
    const char* Open;
    Color Progress = Colors::Sun;
    Color Effect = Colors::Glow;

    const char* Picture(bool isOpen) const { return isOpen ? Open : Closed; }
};

// The looks of the row of chests. The pictures of goods are those of InventoryItemsSpriteConfig.
namespace RewardConfig
{
constexpr ChestLook CommonRewardConfig{"items/chest-teal", "items/chest-teal-open"};
// The chest that sells its bonus.
constexpr ChestLook ExtraRewardConfig{"items/chest-violet", "items/chest-violet-open", Colors::Violet};
// So many of one item fly at most.
constexpr int MaxParticlesCount = 10;

constexpr const ChestLook& GetRewardConfig(bool isExtra)
{
    return isExtra ? ExtraRewardConfig : CommonRewardConfig;
}
}

// The look of a chest or gift that has one of its own; all others are teal.
const ChestLook& ChestLookOf(std::string_view chestId);
