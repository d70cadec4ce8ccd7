#pragma once

#include "base/enums/Enum.h"

// The two screens. Current stands for the one that is showing.
ENUM(RouterElementType, MainMenu = 0, GameLevel = 1, Current = 2)
