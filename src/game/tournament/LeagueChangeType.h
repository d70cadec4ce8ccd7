#pragma once

#include "base/enums/Enum.h"

// How the player's league changes at the end of a week.
ENUM(LeagueChangeType, Down = -1, None = 0, Up = 1)
