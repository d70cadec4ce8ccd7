#pragma once

#include "base/enums/Enum.h"

// The state of the player's consent to data processing.
ENUM(TypeConsentStatus, Error = 0, Unknown = 1, NotRequired = 2, Required = 3, Obtained = 4)
