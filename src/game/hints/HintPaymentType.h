#pragma once

#include "base/enums/Enum.h"

// Where a starfish comes from: a free one from Star Day, or one that the player owns.
ENUM(HintPaymentType, Free = 0, Purchase = 1)
