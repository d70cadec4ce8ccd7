#pragma once

#include "base/enums/Enum.h"

// What the button that starts a dive shows.
ENUM(DepthSecretsStartButtonViewState, Blocked = 0, Active = 1, EnergyRestoring = 2, Completed = 3)
