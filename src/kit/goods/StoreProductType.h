#pragma once

#include "base/enums/Enum.h"

// What kind of offer something is, and so which row of the shop shows it.
ENUM(
    StoreProductType, Sale = 0, Bundle = 1, NoAds = 2, Coins = 3, MoneyBox = 4, Rewarded = 5, DailyBonusSpins = 6,
    Bingo = 7, Items = 8, RewardChest = 9, Gift = 10, RewardRoad = 11)
