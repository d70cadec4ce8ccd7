#pragma once

#include "base/enums/Enum.h"

// The mechanics that soft_launch_config can switch off. The document uses these names.
ENUM(
    SoftLaunchMechanicType, None = -1, CustomEvent = 0, Crossword = 1, Leaderboard = 2, Teams = 3, DailyBonus = 4,
    Roulette = 5, CalendarOld = 6, CalendarNew = 7, RewardRoad = 8, RewardedHintTutorial = 9, RvCellHint = 10,
    KnowledgeEvent = 12, ActivitiesBlock = 13, ShopGift = 14, Tournament = 15)
