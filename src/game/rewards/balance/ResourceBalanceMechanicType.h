#pragma once

#include "base/enums/Enum.h"

// Whose rewards follow the balance of the player's resources.
ENUM(
    ResourceBalanceMechanicType, Roulette = 0, BonusWordsRewarded = 1, BonusWordsInApp = 2, LevelCompletionRewarded = 3,
    LevelCompletionInApp = 4)
