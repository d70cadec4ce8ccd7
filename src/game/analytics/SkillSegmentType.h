#pragma once

#include "base/enums/Enum.h"

// How fast the player finds words.
ENUM(SkillSegmentType, None = 0, Slow = 1, Middle = 2, Fast = 3)
