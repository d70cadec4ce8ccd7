#pragma once

#include "base/enums/Enum.h"

// The gifts that the shop has for the days of the week.
ENUM(GiftType, Bottle = 0, Chest = 1, Shell = 2)
