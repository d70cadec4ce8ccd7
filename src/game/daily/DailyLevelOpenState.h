#pragma once

#include "base/enums/Enum.h"

// How the player got into a daily level.
ENUM(DailyLevelOpenState, Free = 0, Coins = 1, Video = 2)
