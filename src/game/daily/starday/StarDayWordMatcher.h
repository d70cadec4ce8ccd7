#pragma once

#include "game/daily/starday/StarDayHintRemoteConfig.h"

// The places of the words that get stars.
namespace StarDayWordMatcher
{
constexpr int MinimumRelativeWordsCount = 2;

// At most as many as the player has starfish, when they pay for it.
std::vector<int> GetTargetWordsIndexes(const StarDaySpawnConfig& config, int wordsCount, std::optional<int> itemsCount);

std::vector<int> MatchWordInHalfWords(int wordsCount, int maxCount);
// From the middle outwards, evenly spread.
std::vector<int> MatchWordByFixedCount(int wordsCount, int maxCount);
}
