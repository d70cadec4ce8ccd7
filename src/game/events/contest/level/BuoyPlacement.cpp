#include "game/events/contest/level/BuoyPlacement.h"

#include "base/random/Random.h"

namespace
{
int PickRow(const std::vector<int>& rows, Random& random)
{
    return rows[size_t(random.Range(0, int(rows.size())))];
}

// Adds random rows from the pool until there are enough.
void FillUp(std::vector<int>& rows, int count, std::vector<int> pool, Random& random)
{
    while (int(rows.size()) < count && !pool.empty())
        std::erase(pool, rows.emplace_back(PickRow(pool, random)));
}

// Words that already carry an item are used only if there are too few others.
std::map<int, std::vector<int>> FindWordsOrderByLength(const std::vector<BoardWord>& words, int count, Random& random)
{
    std::vector<int> candidates, occupied;
    for (size_t row = 0; row < words.size(); ++row)
        if (words[row].MarkedLetters < words[row].Length)
            (words[row].HasEventMechanic() ? occupied : candidates).push_back(int(row));
    FillUp(candidates, count, occupied, random);

    std::map<int, std::vector<int>> groups;
    for (const int row : candidates)
        groups[words[size_t(row)].Length].push_back(row);
    return groups;
}
}

std::vector<int> GetCompatableWords(const std::vector<BoardWord>& words, int buoyCount, Random& random)
{
    auto groups = FindWordsOrderByLength(words, buoyCount, random);
    if (groups.empty() || buoyCount < 1)
        return {};
    std::vector<int>& shortest = groups.begin()->second;
    std::vector<int>& longest = groups.rbegin()->second;
    std::vector<int> chosen{PickRow(shortest, random), PickRow(longest, random)};
    if (buoyCount == 1)
        return {PickRow(chosen, random)};

    std::erase(shortest, chosen[0]);
    std::erase(longest, chosen[1]);
    if (int(groups.size()) >= buoyCount)
    {
        shortest.clear();
        longest.clear();
    }
    std::vector<int> pool;
    for (const auto& [length, rows] : groups)
        pool.insert(pool.end(), rows.begin(), rows.end());
    FillUp(chosen, buoyCount, pool, random);
    return chosen;
}
