#pragma once

#include "base/enums/Enum.h"

// What the player's consent to data processing has come to.
ENUM(TypeConsentStatus, Error = 0, Unknown = 1, NotRequired = 2, Required = 3, Obtained = 4)
