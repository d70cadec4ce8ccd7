#pragma once

#include "game/levels/HintType.h"

namespace HintTypeConverter
{
// The name of a hint in old saves and most reports. Throws for a hint without one.
std::string MapToOldName(HintType type);
// The name of a hint in newer reports. Throws for the same hints.
std::string MapToLowerCase(HintType type);
}
