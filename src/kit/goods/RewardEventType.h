#pragma once

#include "base/enums/Enum.h"

// The event that a day of the reward calendar can start.
ENUM(RewardEventType, None = 0, StarDay = 1)
