#pragma once

#include "kit/look/Colors.h"

#include <string_view>

// The pictures of a chest, and the colours of its progress bar and its light.
struct ChestLook
{
    const char* Closed;
    const char* Open;
    Color Progress = Colors::Sun;
    Color Effect = Colors::Glow;

    const char* Picture(bool isOpen) const { return isOpen ? Open : Closed; }
};

// The looks of the chests in the row. The pictures of goods are in InventoryItemsSpriteConfig.
namespace RewardConfig
{
constexpr ChestLook CommonRewardConfig{"items/chest-teal", "items/chest-teal-open"};
// The last chest of the row, which sells its bonus.
constexpr ChestLook ExtraRewardConfig{"items/chest-violet", "items/chest-violet-open", Colors::Violet};
// At most this many pictures of one item fly out of a chest.
constexpr int MaxParticlesCount = 10;

constexpr const ChestLook& GetRewardConfig(bool isExtra)
{
    return isExtra ? ExtraRewardConfig : CommonRewardConfig;
}
}

// The look of the chest or gift with this id. Those without a look of their own are teal chests.
const ChestLook& ChestLookOf(std::string_view chestId);
