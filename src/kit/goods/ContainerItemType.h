#pragma once

#include "base/enums/Enum.h"

// The goods that chests, offers and rewards deliver. Configuration documents use these names.
ENUM(
    ContainerItemType, Coins = 0, Hint_1 = 1, Hint_2 = 2, Hint_3 = 3, Hint_4 = 4, DisableAds = 5, Spins = 6,
    Deleted_SpinsCoins = 7, Deleted_SpinsRewarded = 8, Nothing = 9, SpinsPurchased = 10)
