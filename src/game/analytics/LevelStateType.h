#pragma once

#include "base/enums/Enum.h"

// The moments of a level that are reported.
ENUM(LevelStateType, Start = 0, Reopen = 1, Complete = 2)

ENUM(LevelType, Simple = 0, DailyLevel = 1, DepthSecrets = 2)
