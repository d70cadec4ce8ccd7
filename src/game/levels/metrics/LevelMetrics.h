#pragma once

#include "base/container/Container.h"
#include "game/levels/metrics/MetricStates.h"

class MainLevelCompleteNotifier;
struct MainLevelCompleteData;

// Remembers how long main levels took, and their words.
class LevelMetrics : public Object, public IInitializable
{
public:
    LevelMetrics(
        StateContainer<MetricLevelPlaytimeTotalState>& playtimeTotal,
        StateContainer<MetricLevelPlaytimesFirstState>& playtimesFirst,
        StateContainer<MetricLevelPlaytimesLastState>& playtimesLast,
        StateContainer<MetricLevelWordsLastState>& wordsLast, MainLevelCompleteNotifier& notifier)
        : _playtimeTotal(playtimeTotal),
          _playtimesFirst(playtimesFirst),
          _playtimesLast(playtimesLast),
          _wordsLast(wordsLast),
          _notifier(notifier)
    {
    }

    int PlaytimeTotal() { return _playtimeTotal.Value().Playtime; }
    // The playing times of the first and the latest hundred levels, in seconds.
    const std::vector<int>& PlaytimesFirst() { return _playtimesFirst.Value().Playtimes; }
    const std::vector<int>& PlaytimesLast() { return _playtimesLast.Value().Playtimes; }
    // The words of the latest fifty levels, each once, the newest first.
    std::vector<std::string> LastUsedWords();

    void Initialize() override;

private:
    void OnCompleted(const MainLevelCompleteData& data);

    StateContainer<MetricLevelPlaytimeTotalState>& _playtimeTotal;
    StateContainer<MetricLevelPlaytimesFirstState>& _playtimesFirst;
    StateContainer<MetricLevelPlaytimesLastState>& _playtimesLast;
    StateContainer<MetricLevelWordsLastState>& _wordsLast;
    MainLevelCompleteNotifier& _notifier;
};
