#pragma once

#include "base/geometry/Geometry.h"
#include "game/levels/CrosswordModel.h"

#include <string>
#include <vector>

// The gaps on a board, in canvas units.
struct BoardSpacing
{
    float Cells = 8;
    float Columns = 56;
    float Rows = 24;
    float MaxCellSize = 175;
};

// A row of letter slots: its upper left corner, counted from that of the board with y up, and its size.
struct WordPlace
{
    Vec2 Position;
    Vec2 Size;
    bool IsHorizontal = true;
};

// The places of a level's words, in the same order.
struct BoardLayout
{
    // Slots are square.
    float CellSize = 0;
    // The gap between two slots of a word.
    float CellsSpacing = 0;
    std::vector<WordPlace> Words;
    // The lengths of the words, column by column; a crossword has none.
    std::vector<std::vector<int>> WordsLenghtMatrix;
};

// The words below each other, in one to five columns: as many as give the largest slots.
BoardLayout LayoutColumns(const std::vector<int>& wordLengths, Vec2 boardSize, const BoardSpacing& spacing = {});

// The words as they cross. Each must belong to the crossword.
BoardLayout LayoutCrossword(
    const CrosswordModel& crossword, const std::vector<std::string>& words, Vec2 boardSize,
    const BoardSpacing& spacing = {});
