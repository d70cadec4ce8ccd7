#include "game/levels/metrics/SessionMetrics.h"

#include "engine/frame/Wait.h"
#include "game/levels/MainLevelInfo.h"
#include "game/progress/QuestsEvents.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/time/MyDtTime.h"

namespace
{
constexpr double SessionBreakMinutes = 30;
constexpr double ActiveSaveIntervalSeconds = 10;
}

SessionMetrics::SessionMetrics(
    StateContainer<MetricSessionResumeLastDateState>& resumeDate,
    StateContainer<MetricSessionPauseLastDateState>& pauseDate,
    StateContainer<MetricSessionCountTotalState>& countTotal,
    StateContainer<MetricLevelCountPerSessionState>& levelCount, GlobalEventManager& events, QuestsEvents& quests,
    const MyDtTime& dates, const Clocks& clocks)
    : _resumeDate(resumeDate),
      _pauseDate(pauseDate),
      _countTotal(countTotal),
      _levelCount(levelCount),
      _events(events),
      _quests(quests),
      _dates(dates),
      _clocks(clocks)
{
}

void SessionMetrics::Initialize()
{
    _nextActiveSaveTime = _clocks.UnscaledTime() + ActiveSaveIntervalSeconds;
    _events.OnAppPause.Add(this, [](SessionMetrics& self, bool isPaused) { self.OnActiveChanged(!isPaused); });
    _events.OnAppFocus.Add(this, &SessionMetrics::OnActiveChanged);
    _quests.OnLevelComplete.Add(this, &SessionMetrics::OnLevelComplete);
    BeginAfterOneFrame();
}

Task<> SessionMetrics::BeginAfterOneFrame()
{
    co_await Wait::NextFrame();
    OnResume();
}

// Saves the date regularly while the player is active, because the system may kill the process without warning.
void SessionMetrics::Tick()
{
    if (_isPaused || _clocks.UnscaledTime() < _nextActiveSaveTime)
        return;
    _nextActiveSaveTime = _clocks.UnscaledTime() + ActiveSaveIntervalSeconds;
    SaveActiveDate();
}

void SessionMetrics::OnActiveChanged(bool isActive)
{
    if (isActive)
        OnResume();
    else
        _isResumed = false;
    if (_isPaused == !isActive)
        return;
    _isPaused = !isActive;
    if (_isPaused)
        SaveActiveDate();
    else
        _nextActiveSaveTime = _clocks.UnscaledTime() + ActiveSaveIntervalSeconds;
}

void SessionMetrics::OnResume()
{
    if (_isResumed)
        return;
    _isResumed = true;
    const DateTime now = _dates.UtcNow();
    _resumeDate.SetValue({now});
    if (_dates.Since(_pauseDate.Value().PauseLastDateUtc.WithKind(DateKind::Utc)) <
        TimeSpan::FromMinutes(SessionBreakMinutes))
        return;
    _countTotal.SetValue({SessionCountTotal() + 1});
    _levelCount.SetValue({0});
}

void SessionMetrics::SaveActiveDate()
{
    _pauseDate.SetValue({_dates.UtcNow()});
}

void SessionMetrics::OnLevelComplete(const LevelCompleteEventData& data)
{
    if (dynamic_cast<const MainLevelInfo*>(data.Level))
        _levelCount.SetValue({LevelCountPerSession() + 1});
}
