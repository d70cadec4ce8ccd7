#pragma once

#include "base/enums/Enum.h"

// The features whose rewards can follow what the player owns.
ENUM(
    ResourceBalanceMechanicType, Roulette = 0, BonusWordsRewarded = 1, BonusWordsInApp = 2, LevelCompletionRewarded = 3,
    LevelCompletionInApp = 4)
