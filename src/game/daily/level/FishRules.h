#pragma once

#include "base/objects/Object.h"

// Which words of a new level may get its first fish.
struct StartFishWords
{
    // By their places on the board.
    std::vector<int> Words;
    // They are all words of one length.
    bool IsGroup = false;
};

// The smallest group of words of one length that has enough of them, so that no fish is easier than the other; without
// one the first words of the board.
StartFishWords FindStartFishWords(const std::vector<int>& wordLengths, int startFishCount);

// Whether another fish comes. A fish that has just been caught by a word is counted in both numbers.
constexpr bool HasFishBudget(int caught, int present, int minCountFishes)
{
    return int64_t(caught) + present <= minCountFishes;
}
