#pragma once

#include "game/events/letters/BoardWord.h"
#include "game/levels/DepthSecretsLevelInfo.h"

class Random;

// Decides where the fishes sit and how far they swim. A column is given as the lengths of its words.
namespace FishesPlacement
{
using Columns = std::vector<std::vector<int>>;

// Chooses a letter in the middle row of the column with the most words, at a position that most of them have. The word
// in that row may be too short to have this letter.
std::optional<BoardIndex> ChooseLetter(const Columns& columns, const std::vector<BoardWord>& words, Random& random);

// The first and the last word of the column that contains the given word.
std::pair<int, int> CalculateFishesPathBoundaries(const Columns& columns, int word);
}
