#pragma once

#include "base/random/Random.h"

#include <string>
#include <vector>

// Pure calculations with the words of a level.
namespace LevelWords
{
// The words in the order of the board: short ones first, equally long ones by the alphabet of their language or by
// chance. In the alphabets ä stands with a, ñ after n, ґ after г.
std::vector<std::string> Order(std::vector<std::string> words, bool isAlphabetical, Random& random);

// The fewest letters that spell each of the words, in the order in which they are first needed.
std::u32string WheelLetters(const std::vector<std::string>& words);

// Whether a player could find them all: nothing but letters, and no word twice in whatever case.
bool CanBeFound(const std::vector<std::string>& words);

// The items of a list that the other one lacks, each once.
std::vector<std::string> Without(const std::vector<std::string>& words, const std::vector<std::string>& others);
}
