#pragma once

#include "base/enums/Enum.h"
#include "kit/look/Colors.h"

#include <array>

ENUM(
    HintRewardedButtonMainIconType, AdWithCoinIcon = 0, Gift = 1, Coins = 2, GoldChest = 3, SilverChest = 4, Hint1 = 5,
    Hint2 = 6, Hint3 = 7, Hint4 = 8, AdGift = 9, GiftFlapper = 10, HintFlapper = 11)

ENUM(HintRewardedButtonAdIconType, Flapper = 0, Film = 1, PlayButton = 2, RectButton = 3)

// The pictures and the default colour of a level's video button.
struct HintRewardedButtonViewConfig
{
    // Both arrays are indexed by the types above.
    std::array<const char*, 12> IconSprites{"items/coins-2",     "icons/gift",           "items/coins-2",
                                            "items/chest-coral", "items/chest-teal",     "icons/hint-seahorse",
                                            "icons/hint-crab",   "icons/hint-jellyfish", "icons/hint-starfish",
                                            "icons/gift",        "icons/gift",           "icons/video"};
    std::array<const char*, 4> IconSpritesSmall{"glyphs/video", "glyphs/video", "glyphs/play", "glyphs/play"};
    Color DefaultBackgroundColor = Colors::Violet;

    const char* GetMainIcon(HintRewardedButtonMainIconType type) const { return IconSprites.at(size_t(type)); }
    const char* GetSmallIcon(HintRewardedButtonAdIconType type) const { return IconSpritesSmall.at(size_t(type)); }
};
