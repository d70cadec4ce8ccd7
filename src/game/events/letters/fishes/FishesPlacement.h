#pragma once

#include "game/events/letters/BoardWord.h"
#include "game/levels/DepthSecretsLevelInfo.h"

class Random;

// Where the fishes sit and how far they may swim. Columns are told by the lengths of their words.
namespace FishesPlacement
{
using Columns = std::vector<std::vector<int>>;

// In the middle of a longest column, at a position that most of its words have. The word there may be too short.
std::optional<BoardIndex> ChooseLetter(const Columns& columns, const std::vector<BoardWord>& words, Random& random);

// The first and the last word of the column in which a word stands.
std::pair<int, int> CalculateFishesPathBoundaries(const Columns& columns, int word);
}
