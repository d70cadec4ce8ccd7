#pragma once

#include "base/enums/Enum.h"

// Which part of the game coins and items came from.
ENUM(
    CurrencySourceType, Meta = 0, Core = 1, DailyBonus = 2, Event = 3, PiggyBank = 4, Shop = 5, Offer = 6,
    DailyLevel = 7, Spins = 8)

// What the player paid for coins and items.
ENUM(CurrencyMonetizationType, Free = 0, Coins = 1, Rewarded = 2, Iap = 3)
