#pragma once

#include "base/enums/Enum.h"

ENUM(QuestType, Daily = 0, Install = 1, Additional = 2, Social = 3)
ENUM(QuestStateType, InProgress = 0, GetReward = 1, Complete = 2, Fail = 3)
