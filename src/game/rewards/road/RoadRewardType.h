#pragma once

#include "base/enums/Enum.h"

// How a step of the road of rewards is paid.
ENUM(RoadRewardType, Free = 0, Rewarded = 1, InApp = 2)
