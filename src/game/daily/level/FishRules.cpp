#include "game/daily/level/FishRules.h"

#include "base/collections/OrderedMap.h"

StartFishWords FindStartFishWords(const std::vector<int>& wordLengths, int startFishCount)
{
    OrderedMap<int, std::vector<int>> groups;
    for (size_t i = 0; i < wordLengths.size(); ++i)
        groups[wordLengths[i]].push_back(int(i));

    StartFishWords result;
    for (const auto& [length, words] : groups)
        if (int(words.size()) >= startFishCount && (!result.HaveSameLength || words.size() < result.Words.size()))
            result = {words, true};
    if (!result.HaveSameLength)
        for (int i = 0; i < std::min(startFishCount, int(wordLengths.size())); ++i)
            result.Words.push_back(i);
    return result;
}
