#pragma once

#include "base/enums/Enum.h"

ENUM(SelectWordResult, None = 0, Found = 1, NotFound = 2, AlreadyFound = 3, ExtraWord = 4)
