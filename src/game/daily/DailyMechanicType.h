#pragma once

#include "base/enums/Enum.h"

// The bonus rules that can hold for one day.
ENUM(DailyMechanicType, None = 0, StarDay = 1)
