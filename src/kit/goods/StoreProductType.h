#pragma once

#include "base/enums/Enum.h"

// The kind of an offer, which decides in which row of the shop it appears.
ENUM(
    StoreProductType, Sale = 0, Bundle = 1, NoAds = 2, Coins = 3, MoneyBox = 4, Rewarded = 5, DailyBonusSpins = 6,
    Bingo = 7, Items = 8, RewardChest = 9, Gift = 10, RewardRoad = 11)
