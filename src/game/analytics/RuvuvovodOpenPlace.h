#pragma once

#include "base/enums/Enum.h"

// Where the player opened a screen of the daily levels from.
ENUM(
    RuvuvovodOpenPlace, VictoryScreen = 0, MainMenu = 1, DailyGameScreen = 2, MonthlyCollectionsScreen = 3,
    CollectableItem = 4, RuvuvovodTutorial = 5)
