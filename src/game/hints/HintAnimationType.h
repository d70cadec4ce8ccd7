#pragma once

#include "base/enums/Enum.h"

// How a hint comes to its letter.
ENUM(HintAnimationType, None, Missile, Bubble)
