#pragma once

#include "game/daily/starday/StarDayHintRemoteConfig.h"

// Chooses the words that get stars, by their indexes on the board.
namespace StarDayWordMatcher
{
constexpr int MinimumRelativeWordsCount = 2;

// itemsCount is the number of starfish that the player has, and limits the words. It is empty when the stars are free.
std::vector<int> GetTargetWordsIndexes(const StarDaySpawnConfig& config, int wordsCount, std::optional<int> itemsCount);

std::vector<int> MatchWordInHalfWords(int wordsCount, int maxCount);
// From the middle outwards, evenly spread.
std::vector<int> MatchWordByFixedCount(int wordsCount, int maxCount);
}
