#pragma once

#include "base/enums/Enum.h"

// Where the player went from the final screen, for reports. PackComplete stands for the map, even within a pack.
ENUM(DepthSecretsFinalScreenButtonState, NextLevel = 0, PackComplete = 1)
