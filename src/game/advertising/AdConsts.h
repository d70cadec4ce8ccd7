#pragma once

#include "game/advertising/AdPlacements.h"

namespace AdConsts
{
constexpr const char* VOr2Tag = "[VOr2]";

// Keys for what advertisers may know: the current main or daily level, and this installation's id in the analytics.
constexpr const char* LevelIdKey = "lvl";
constexpr const char* DailyLevelIdKey = "dlvl";
constexpr const char* FirebaseIdKey = "fbase_id";

constexpr auto StitialInsteadOfRewarded = InterstitialPlacements::InterstitialInsteadOfRewarded;
}
