#pragma once

#include "game/events/letters/BoardWord.h"

#include <vector>

class Random;

// The rows of the words that get a buoy: one of the shortest, one of the longest, then others, preferably of other
// lengths. The same row may appear twice.
std::vector<int> GetCompatableWords(const std::vector<BoardWord>& words, int buoyCount, Random& random);
