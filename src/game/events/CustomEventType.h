#pragma once

#include "base/enums/Enum.h"

// The seasons of the trading event.
ENUM(
    CustomEventType, None = 0, SummerParadise = 1, AutumnFair = 2, Halloween = 3, Winter = 4, NewYear = 5,
    SpringVibes = 6, HolidayOfMiracles = 7)
