#pragma once

#include "base/enums/Enum.h"

// How rare an item of the trading event is.
ENUM(CustomEventTier, Tier1 = 0, Tier2 = 1, Tier3 = 2, Tier4 = 3)
