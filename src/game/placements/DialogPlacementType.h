#pragma once

#include "base/enums/Enum.h"

// The moments at which a configured dialog may open. The configuration and its conditions use these names.
ENUM(
    DialogPlacementType, None, MainScreen, GameScreen, DaylyLevelGameScreen, FinalScreen, ShopWindow, SlotMachineWindow,
    ItemsAreOver, AfterInterstitial, FreeSpinsAreOver, AfterInApp)
