#pragma once

#include "base/enums/Enum.h"

// The elements that open during the game. Saved data and the configuration contain the names, so keep these.
ENUM(
    UnLockElementType, SeaHorse = 0, Crab = 1, Jellyfish = 2, Dictionary = 3, RewardedTip = 4, Aquarium = 5,
    MoneyBox = 6, Ruvuvovod = 7, CompletionReward = 8, CalendarReward = 9, DailyBonus = 10, StarDayDailyMechanic = 11,
    BonusWords = 12, BingoMechanic = 13, PlayerProfile = 14, ShopGift = 15, Quests = 16, DepthSecrets = 17,
    Leaderboard = 18, Teams = 19, GameScreenBackButton = 20, Roulette = 21, RewardRoad = 22, RvCellHint = 23,
    ActivitiesBlock = 24, Tournament = 25, GameScreenShuffleButton = 26, GameScreenLastWordHighLight = 27,
    GameScreenStatisticText = 28)
