#pragma once

#include "base/enums/Enum.h"

ENUM(QuestType, Daily = 0, Install = 1, Additional = 2, Social = 3)
// GetReward: the goal is reached, and the reward waits for the player.
ENUM(QuestStateType, InProgress = 0, GetReward = 1, Complete = 2, Fail = 3)
