#pragma once

#include "base/enums/Enum.h"

// The moments at which tutorials can come.
ENUM(
    ShowTutorialEventType, OnStartLevel = 0, OnEndLevel = 1, OnMainMenuEnable = 2, OnWordFound = 3,
    OnBonusWordFound = 4, OnQuestComplete = 5)
