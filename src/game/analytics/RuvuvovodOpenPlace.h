#pragma once

#include "base/enums/Enum.h"

// From where a screen of the daily levels was opened.
ENUM(
    RuvuvovodOpenPlace, VictoryScreen = 0, MainMenu = 1, DailyGameScreen = 2, MonthlyCollectionsScreen = 3,
    CollectableItem = 4, RuvuvovodTutorial = 5)
