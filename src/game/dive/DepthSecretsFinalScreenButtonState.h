#pragma once

#include "base/enums/Enum.h"

// Where the button behind a finished dive leads.
ENUM(DepthSecretsFinalScreenButtonState, NextLevel = 0, PackComplete = 1)
