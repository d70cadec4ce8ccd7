#pragma once

#include "base/json/Archive.h"

#include <compare>
#include <string>
#include <string_view>
#include <vector>

// Rows count downwards, columns to the right.
struct CrosswordCell
{
    int Row = 0;
    int Column = 0;

    auto operator<=>(const CrosswordCell&) const = default;
};

// Reads or writes a cell as a list of two numbers.
void ArchiveValue(Archive& archive, CrosswordCell& cell);

// A word on the board. It runs down unless it is horizontal.
struct CrosswordWordModel
{
    CrosswordCell Position;
    std::string Word;
    bool IsHorizontal = false;

    CrosswordCell GetCharPosition(int charIndex) const;
    CrosswordCell GetLastPosition() const;
    // The cells of all letters.
    std::vector<CrosswordCell> GeneratePositions() const;
    // Returns the index of this word's letter where the two words cross, or -1 if they do not.
    int GetCharIndexIntersectingWord(const CrosswordWordModel& other) const;

    void Fields(Archive& a);
};

// The board of a crossword: its words and their positions.
struct CrosswordModel
{
    // Height is the number of columns and Width the number of rows, because the level documents use them this way.
    int Height = 0;
    int Width = 0;
    std::vector<CrosswordWordModel> Words;

    // The word, or null when the crossword lacks it.
    const CrosswordWordModel* FindWord(std::string_view word) const;

    void Fields(Archive& a);
};
