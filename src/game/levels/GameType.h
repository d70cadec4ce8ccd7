#pragma once

#include "base/enums/Enum.h"

// The kinds of play: main levels, the daily level and the crosswords of the dive.
ENUM(GameType, Base = 0, Ruvuvovod = 1, Crossword = 2, None = 3)
