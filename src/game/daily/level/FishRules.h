#pragma once

#include "base/objects/Object.h"

// Which words of a new level may get its first fish.
struct StartFishWords
{
    // Their indexes on the board.
    std::vector<int> Words;
    // True if all words have the same length; false if they are just the first ones of the board.
    bool HaveSameLength = false;
};

// Chooses words of the same length, so that no fish is easier to catch than another: the smallest such group that is
// large enough for all fish. If there is none, takes the first words of the board.
StartFishWords FindStartFishWords(const std::vector<int>& wordLengths, int startFishCount);

// Whether another fish may appear. One just caught by a found word is counted in both numbers, one just caught by a
// helper in neither.
constexpr bool CanAddFish(int caught, int present, int minCountFishes)
{
    return int64_t(caught) + present <= minCountFishes;
}
