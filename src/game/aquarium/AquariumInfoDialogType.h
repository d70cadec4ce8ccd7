#pragma once

#include "base/enums/Enum.h"

// Why the aquarium is being explained.
ENUM(AquariumInfoDialogType, Info = 0, NoShells = 1, OldPlayer = 2)
