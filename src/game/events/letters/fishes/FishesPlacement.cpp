#include "game/events/letters/fishes/FishesPlacement.h"

#include "base/random/Random.h"

namespace
{
// The index of the greatest value. If there are several, one of them is picked at random.
int PickGreatest(const std::vector<int>& values, Random& random)
{
    const int greatest = std::ranges::max(values);
    std::vector<int> places;
    for (size_t i = 0; i < values.size(); ++i)
        if (values[i] == greatest)
            places.push_back(int(i));
    return places[size_t(random.Range(0, int(places.size())))];
}

int GetTargetWordsColumnId(const FishesPlacement::Columns& columns, Random& random)
{
    std::vector<int> counts;
    for (const auto& column : columns)
        counts.push_back(int(column.size()));
    return PickGreatest(counts, random);
}

// Chooses the position in the word: never the first letter, nor the last letter of the column's last word.
std::optional<int> GetTargetCharactersColumnId(const std::vector<int>& wordsLenght, Random& random)
{
    if (wordsLenght.empty() || wordsLenght.back() < 3)
        return {};
    std::vector<int> points(size_t(wordsLenght.back() - 1));
    for (const int length : wordsLenght)
        for (int position = 1; position < std::min(length, int(points.size())); ++position)
            ++points[size_t(position)];
    return PickGreatest(points, random);
}

int GetTargetCharacterRowId(int offsetRowId, int wordsCount, const std::vector<BoardWord>& words, Random& random)
{
    const int middle = offsetRowId + wordsCount / 2;
    const auto isTaken = [&](int row) { return words.at(size_t(row)).HasEventMechanic(); };
    if (wordsCount % 2 == 1)
        return isTaken(middle) ? middle + random.Operator() : middle;
    if (!isTaken(middle) && !isTaken(middle - 1))
        return random.NextBool() ? middle - 1 : middle;
    return isTaken(middle) ? middle - 1 : middle;
}
}

std::optional<BoardIndex> FishesPlacement::ChooseLetter(
    const Columns& columns, const std::vector<BoardWord>& words, Random& random)
{
    if (columns.empty())
        return {};
    const int column = GetTargetWordsColumnId(columns, random);
    const std::vector<int>& lengths = columns[size_t(column)];
    const std::optional<int> position = GetTargetCharactersColumnId(lengths, random);
    if (!position)
        return {};
    const int count = int(lengths.size());
    return BoardIndex{GetTargetCharacterRowId(column * count, count, words, random), *position};
}

std::pair<int, int> FishesPlacement::CalculateFishesPathBoundaries(const Columns& columns, int word)
{
    int first = 0;
    for (const auto& column : columns)
    {
        const int next = first + int(column.size());
        if (word < next)
            return {first, next - 1};
        first = next;
    }
    return {word, word};
}
