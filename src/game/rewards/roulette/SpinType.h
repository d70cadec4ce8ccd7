#pragma once

#include "base/enums/Enum.h"

// How a turn of the roulette is paid for.
ENUM(SpinType, Free = 0, Coins = 1, Rewarded = 2, Storable = 3, Collected = 4, Purchased = 5)
