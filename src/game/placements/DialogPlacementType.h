#pragma once

#include "base/enums/Enum.h"

// The moments at which a configured dialog may open. Documents and conditions hold the names.
ENUM(
    DialogPlacementType, None, MainScreen, GameScreen, DaylyLevelGameScreen, FinalScreen, ShopWindow, SlotMachineWindow,
    ItemsAreOver, AfterInterstitial, FreeSpinsAreOver, AfterInApp)
