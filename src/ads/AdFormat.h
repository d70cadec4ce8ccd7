#pragma once

#include "base/enums/Enum.h"

ENUM(AdFormat, Unknown = 0, Inter = 1000, Reward = 1100, AppOpen = 1200, Banner = 2000, MREC = 2100)
