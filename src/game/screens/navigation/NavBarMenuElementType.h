#pragma once

#include "base/enums/Enum.h"

// The tabs of the navigation bar.
ENUM(NavBarMenuElementType, Leaderboard = 0, Aquariums = 1, Main = 2, Ruvuvovod = 3, Dive = 4, Tournament = 5)
