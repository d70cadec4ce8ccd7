#pragma once

#include "base/enums/Enum.h"

// The event that a day of the calendar of rewards starts.
ENUM(RewardEventType, None = 0, StarDay = 1)
