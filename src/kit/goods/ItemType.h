#pragma once

#include "base/enums/Enum.h"

// What the inventory holds.
ENUM(ItemType, Hint1 = 1, Hint2 = 2, Hint3 = 3, Hint4 = 4, FreeSpin = 5, PurchaseSpin = 6)
