#pragma once

#include "game/levels/HintType.h"

namespace HintTypeConverter
{
// What old saves and reports call a hint; one without such a name is an error.
std::string MapToOldName(HintType type);
// What newer reports call it; the same hints have none.
std::string MapToLowerCase(HintType type);
}
