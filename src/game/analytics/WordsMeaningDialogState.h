#pragma once

#include "base/enums/Enum.h"

// What the player saw when asking for the meaning of a word.
ENUM(WordsMeaningDialogState, WordDefinition = 0, NoConnection = 1, Error = 2, NoDefinition = 3)
