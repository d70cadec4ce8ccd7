#pragma once

#include "base/enums/Enum.h"

// The kind of advertisement that covers the game.
ENUM(AdCreativeType, None = 0, Rewarded = 1, Interstitial = 2)
