#pragma once

#include "game/hints/HintType.h"

namespace HintTypeConverter
{
// What old saves and reports call a hint; one without such a name is an error.
std::string MapToOldName(HintType type);
}
