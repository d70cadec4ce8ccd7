#pragma once

#include "base/random/Random.h"

#include <string>
#include <vector>

// Pure calculations with the words of a level.
namespace LevelWords
{
// More than any level needs; those of the game take up to 324. With endless words, or thousands of them, a level from a
// server would take minutes to open.
inline constexpr size_t MaxBytes = 4096;

// Returns the words in the order of the board: short words first, and words of equal length alphabetically or at
// random. In alphabetical order ä counts as a, while ñ comes after n and ґ after г.
std::vector<std::string> Order(std::vector<std::string> words, bool isAlphabetical, Random& random);

// The fewest letters that spell each of the words, in the order in which they are first needed.
std::u32string WheelLetters(const std::vector<std::string>& words);

// Whether a player could find all the words: they contain only letters, and none occurs twice, ignoring case.
bool CanBeFound(const std::vector<std::string>& words);

// Returns the words that the other list does not contain, without duplicates.
std::vector<std::string> Without(const std::vector<std::string>& words, const std::vector<std::string>& others);
}
