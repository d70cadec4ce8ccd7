#include "game/levels/metrics/LevelMetrics.h"

#include "game/levels/LevelWords.h"
#include "game/levels/MainLevelCompleteNotifier.h"
#include "game/levels/metrics/LatestValues.h"

#include <algorithm>

namespace
{
constexpr size_t PlaytimesCount = 100;
constexpr size_t WordListsCount = 50;
}

void LevelMetrics::Initialize()
{
    _notifier.OnCompleted.Add(this, &LevelMetrics::OnCompleted);
}

void LevelMetrics::OnCompleted(const MainLevelCompleteData& data)
{
    _playtimeTotal.SetValue({PlaytimeTotal() + data.Playtime});
    if (PlaytimesFirst().size() < PlaytimesCount)
        _playtimesFirst.SetValue({WithLatest(PlaytimesFirst(), data.Playtime, PlaytimesCount)});
    _playtimesLast.SetValue({WithLatest(PlaytimesLast(), data.Playtime, PlaytimesCount)});
    _wordsLast.SetValue({WithLatest(_wordsLast.Value().Words, data.Words, WordListsCount)});
}

std::vector<std::string> LevelMetrics::LastUsedWords()
{
    std::vector<std::string> all;
    for (const std::vector<std::string>& words : _wordsLast.Value().Words)
        all.insert(all.end(), words.begin(), words.end());
    std::vector<std::string> result = LevelWords::Without(all, {});
    std::reverse(result.begin(), result.end());
    return result;
}
