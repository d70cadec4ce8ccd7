#pragma once

#include "base/enums/Enum.h"

// What the player can choose in the dialog of activities.
ENUM(ActivitiesDialogActivityType, Rewarded = 0, SlotMachine = 1, Roulette = 2)
