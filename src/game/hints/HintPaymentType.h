#pragma once

#include "base/enums/Enum.h"

// Whether the player was given a sea star or has bought it.
ENUM(HintPaymentType, Free = 0, Purchase = 1)
