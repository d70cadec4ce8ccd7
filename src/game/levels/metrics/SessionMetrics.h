#pragma once

#include "base/container/Container.h"
#include "base/tasks/Task.h"
#include "engine/frame/Clocks.h"
#include "game/levels/metrics/MetricStates.h"

class GlobalEventManager;
class MyDtTime;
class QuestsEvents;
struct LevelCompleteEventData;

// Counts the player's sessions. A new one starts when the player has been away for half an hour.
class SessionMetrics : public Object, public IInitializable, public ITickable
{
public:
    SessionMetrics(
        StateContainer<MetricSessionResumeLastDateState>& resumeDate,
        StateContainer<MetricSessionPauseLastDateState>& pauseDate,
        StateContainer<MetricSessionCountTotalState>& countTotal,
        StateContainer<MetricLevelCountPerSessionState>& levelCount, GlobalEventManager& events, QuestsEvents& quests,
        const MyDtTime& dates, const Clocks& clocks);

    int SessionCountTotal() { return _countTotal.Value().Count; }
    // The main levels completed in this session.
    int LevelCountPerSession() { return _levelCount.Value().Count; }

    void Initialize() override;
    void Tick() override;

private:
    Task<> BeginAfterOneFrame();
    void OnActiveChanged(bool isActive);
    void OnResume();
    void SaveActiveDate();
    void OnLevelComplete(const LevelCompleteEventData& data);

    StateContainer<MetricSessionResumeLastDateState>& _resumeDate;
    StateContainer<MetricSessionPauseLastDateState>& _pauseDate;
    StateContainer<MetricSessionCountTotalState>& _countTotal;
    StateContainer<MetricLevelCountPerSessionState>& _levelCount;
    GlobalEventManager& _events;
    QuestsEvents& _quests;
    const MyDtTime& _dates;
    const Clocks& _clocks;
    bool _isResumed = false;
    bool _isPaused = false;
    double _nextActiveSaveTime = 0;
};
