#pragma once

#include "base/enums/Enum.h"

// The helpers that open letters. Saved boards contain the numbers, so these must not change.
ENUM(
    HintType, Hint1 = 0, Hint3 = 1, Hint2 = 2, ByRewardVideo = 3, None = 4, Hint4 = 5, CellHint1 = 6, CellHint2 = 7,
    CellHint3 = 8)
