#include "game/daily/starday/StarDayWordMatcher.h"

#include <cmath>

namespace
{
int CalculateTargetWords(int wordsCount, int maxCount)
{
    return std::min(std::max((wordsCount + 1) / 2, StarDayWordMatcher::MinimumRelativeWordsCount), maxCount);
}

std::vector<int> FillIndexesEquidistant(int wordsCount, int targets, int segment)
{
    const int middle = wordsCount / 2;
    const bool hasMiddle = targets % 2 == 1;
    std::vector<int> indexes;
    if (hasMiddle)
        indexes.push_back(middle);
    for (int pair = 0; pair < targets / 2; ++pair)
    {
        const int distance = pair * (segment + 1) + (hasMiddle ? segment + 1 : std::max(segment / 2, 1));
        indexes.push_back(middle + distance);
        indexes.push_back(middle - distance - (hasMiddle && wordsCount % 2 == 0 ? 1 : 0));
    }
    return indexes;
}
}

std::vector<int> StarDayWordMatcher::GetTargetWordsIndexes(
    const StarDaySpawnConfig& config, int wordsCount, std::optional<int> itemsCount)
{
    const int payable = itemsCount.value_or(wordsCount);
    if (config.SpawnMode != SpawnMode::FixedWordsCount)
        return MatchWordInHalfWords(wordsCount, payable);
    const int share = int(std::ceil(config.RelativeWordsCount * float(wordsCount)));
    return MatchWordByFixedCount(wordsCount, std::min(std::max(share, MinimumRelativeWordsCount), payable));
}

std::vector<int> StarDayWordMatcher::MatchWordInHalfWords(int wordsCount, int maxCount)
{
    std::vector<int> indexes;
    for (int index = 0; index < wordsCount && int(indexes.size()) < maxCount; index += 2)
        indexes.push_back(index);
    return indexes;
}

std::vector<int> StarDayWordMatcher::MatchWordByFixedCount(int wordsCount, int maxCount)
{
    if (wordsCount <= 2)
        return {0};
    const int targets = CalculateTargetWords(wordsCount, maxCount);
    return FillIndexesEquidistant(wordsCount, targets, (wordsCount - targets) / std::max(targets - 1, 1));
}
