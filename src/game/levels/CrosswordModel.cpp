#include "game/levels/CrosswordModel.h"

#include "base/text/Letters.h"

#include <algorithm>

void ArchiveValue(Archive& archive, CrosswordCell& cell)
{
    std::vector<int> numbers{cell.Row, cell.Column};
    Archived::ReadOrWriteAs<std::vector<int>>(archive, &numbers);
    if (!archive.IsReading())
        return;
    if (numbers.size() != 2)
        archive.FailExpecting("a row and a column");
    cell = {numbers[0], numbers[1]};
}

CrosswordCell CrosswordWordModel::GetCharPosition(int charIndex) const
{
    return {Position.Row + (IsHorizontal ? 0 : charIndex), Position.Column + (IsHorizontal ? charIndex : 0)};
}

CrosswordCell CrosswordWordModel::GetLastPosition() const
{
    return GetCharPosition(int(CountCharacters(Word)) - 1);
}

std::vector<CrosswordCell> CrosswordWordModel::GeneratePositions() const
{
    std::vector<CrosswordCell> cells;
    const int count = int(CountCharacters(Word));
    for (int i = 0; i < count; ++i)
        cells.push_back(GetCharPosition(i));
    return cells;
}

int CrosswordWordModel::GetCharIndexIntersectingWord(const CrosswordWordModel& other) const
{
    if (IsHorizontal == other.IsHorizontal)
        return -1;
    const CrosswordWordModel& row = IsHorizontal ? *this : other;
    const CrosswordWordModel& column = IsHorizontal ? other : *this;
    const bool isInRow =
        column.Position.Column >= row.Position.Column && column.Position.Column <= row.GetLastPosition().Column;
    const bool isInColumn = row.Position.Row >= column.Position.Row && row.Position.Row <= column.GetLastPosition().Row;
    if (!isInRow || !isInColumn)
        return -1;
    return IsHorizontal ? other.Position.Column - Position.Column : other.Position.Row - Position.Row;
}

void CrosswordWordModel::Fields(Archive& a)
{
    a("p", Position);
    a("word", Word);
    a("isHorizontal", IsHorizontal);
}

const CrosswordWordModel* CrosswordModel::FindWord(std::string_view word) const
{
    const auto found =
        std::find_if(Words.begin(), Words.end(), [&](const CrosswordWordModel& model) { return model.Word == word; });
    return found == Words.end() ? nullptr : &*found;
}

void CrosswordModel::Fields(Archive& a)
{
    a("height", Height);
    a("width", Width);
    a("words", Words);
}
