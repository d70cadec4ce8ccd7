#pragma once

#include "base/enums/Enum.h"

// The bonus rules that a day can have.
ENUM(DailyMechanicType, None = 0, StarDay = 1)
