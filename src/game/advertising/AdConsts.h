#pragma once

#include "game/advertising/AdPlacements.h"

namespace AdConsts
{
constexpr const char* VOr2Tag = "[VOr2]";

// What advertisers may know: the running main or daily level, and how the cloud's analytics name this installation.
constexpr const char* LevelIdKey = "lvl";
constexpr const char* DailyLevelIdKey = "dlvl";
constexpr const char* FirebaseIdKey = "fbase_id";

constexpr auto StitialInsteadOfRewarded = InterstitialPlacements::InterstitialInsteadOfRewarded;
}
