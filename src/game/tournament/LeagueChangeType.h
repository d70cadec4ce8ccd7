#pragma once

#include "base/enums/Enum.h"

// Where a week of the tournament takes the player.
ENUM(LeagueChangeType, Down = -1, None = 0, Up = 1)
