#pragma once

#include "game/events/letters/BoardWord.h"

#include <vector>

class Random;

// The rows of the words that get a buoy: a shortest, a longest, then others, of other lengths where there are enough.
// One word may be named twice.
std::vector<int> GetCompatableWords(const std::vector<BoardWord>& words, int buoyCount, Random& random);
