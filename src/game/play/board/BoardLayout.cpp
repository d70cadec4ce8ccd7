#include "game/play/board/BoardLayout.h"

#include "base/errors/Errors.h"
#include "base/text/Letters.h"

#include <algorithm>

namespace
{
// The words spread over some columns, each filled from top to bottom before the next one.
struct Columns
{
    Columns(const std::vector<int>& lengths, int count) : Rows((int(lengths.size()) + count - 1) / count)
    {
        for (int column = 0; column < count; ++column)
        {
            const auto begin = lengths.begin() + std::min(column * Rows, int(lengths.size()));
            const auto end = lengths.begin() + std::min((column + 1) * Rows, int(lengths.size()));
            Lengths.emplace_back(begin, end);
            Widths.push_back(begin == end ? 0 : *std::max_element(begin, end));
            LettersInRow += Widths.back();
        }
        // The more columns there are, the smaller the gaps.
        GapScale = count <= 2 ? 1.0f : count == 3 ? 0.7f : 0.5f;
    }

    int Count() const { return int(Lengths.size()); }

    // The total width of the gaps in a row.
    float Gaps(const BoardSpacing& spacing) const
    {
        return GapScale * (spacing.Columns * float(Count() - 1) + spacing.Cells * float(LettersInRow - Count()));
    }

    float RowGaps(const BoardSpacing& spacing) const { return GapScale * spacing.Rows * float(Rows - 1); }

    float CellSize(Vec2 board, const BoardSpacing& spacing) const
    {
        const float width = (board.X - Gaps(spacing)) / float(LettersInRow);
        const float height = (board.Y - RowGaps(spacing)) / float(Rows);
        return std::min({spacing.MaxCellSize, width, height});
    }

    int Rows;
    std::vector<std::vector<int>> Lengths;
    // The longest word of each column.
    std::vector<int> Widths;
    int LettersInRow = 0;
    float GapScale = 1;
};

Columns ChooseColumns(const std::vector<int>& lengths, Vec2 board, const BoardSpacing& spacing)
{
    constexpr int MaxCount = 5;
    Columns best(lengths, 1);
    float bestSize = std::max(0.0f, best.CellSize(board, spacing));
    for (int count = 2; count <= MaxCount; ++count)
    {
        Columns columns(lengths, count);
        const float size = columns.CellSize(board, spacing);
        if (size <= bestSize)
            continue;
        bestSize = size;
        best = std::move(columns);
    }
    return best;
}
}

BoardLayout LayoutColumns(const std::vector<int>& wordLengths, Vec2 boardSize, const BoardSpacing& spacing)
{
    BoardLayout layout;
    if (wordLengths.empty())
        return layout;
    const Columns columns = ChooseColumns(wordLengths, boardSize, spacing);
    const float cell = columns.CellSize(boardSize, spacing);
    layout.CellSize = cell;
    layout.CellsSpacing = columns.GapScale * spacing.Cells;
    layout.WordsLenghtMatrix = columns.Lengths;

    const float columnsSpacing = columns.GapScale * spacing.Columns;
    const auto width = [&](int letters)
    { return letters == 0 ? -columnsSpacing : float(letters) * (cell + layout.CellsSpacing) - layout.CellsSpacing; };
    // The last columns may be empty and then take up no space.
    float totalWidth = -columnsSpacing;
    for (const int letters : columns.Widths)
        totalWidth += width(letters) + columnsSpacing;

    float x = (boardSize.X - totalWidth) / 2;
    const float top = -(boardSize.Y - cell * float(columns.Rows) - columns.RowGaps(spacing)) / 2;
    for (int column = 0; column < columns.Count(); ++column)
    {
        const float columnWidth = width(columns.Widths[size_t(column)]);
        float y = top;
        for (size_t i = 0; i < columns.Lengths[size_t(column)].size(); ++i)
        {
            layout.Words.push_back({{x, y}, {columnWidth, cell}});
            y -= cell + columns.GapScale * spacing.Rows;
        }
        x += columnWidth + columnsSpacing;
    }
    return layout;
}

BoardLayout LayoutCrossword(
    const CrosswordModel& crossword, const std::vector<std::string>& words, Vec2 boardSize, const BoardSpacing& spacing)
{
    // Not a mistake: Height is the number of columns, see CrosswordModel.
    const float columns = float(crossword.Height);
    const float rows = float(crossword.Width);
    BoardLayout layout;
    layout.CellsSpacing = spacing.Cells;
    layout.CellSize = std::min(
        {spacing.MaxCellSize, (boardSize.X - spacing.Cells * (columns - 1)) / columns,
         (boardSize.Y - spacing.Cells * (rows - 1)) / rows});

    const float step = layout.CellSize + spacing.Cells;
    const Vec2 corner{(boardSize.X - step * columns) / 2, -(boardSize.Y - step * rows) / 2};
    for (const std::string& text : words)
    {
        const CrosswordWordModel* word = crossword.FindWord(text);
        if (!word)
            throw ArgumentError("the crossword lacks \"" + text + "\"");
        const float length = step * float(CountCharacters(text)) - spacing.Cells;
        const Vec2 position = corner + Vec2{step * float(word->Position.Column), -step * float(word->Position.Row)};
        const Vec2 size = word->IsHorizontal ? Vec2{length, layout.CellSize} : Vec2{layout.CellSize, length};
        layout.Words.push_back({position, size, word->IsHorizontal});
    }
    return layout;
}
