#include "bi/words/LevelTimeTracker.h"

#include "base/math/Arithmetic.h"
#include "base/text/Format.h"
#include "bi/data/PrefsDataContainer.h"
#include "bi/frame/ITimeProvider.h"

namespace Bi
{
namespace
{
std::string PlayTimeKey(const std::string& levelId)
{
    return "_LevelPlayTime_" + levelId;
}
}

int ILevelTimeTracker::GetLevelTimeRounded(const std::string& levelId)
{
    return RoundToInt(GetLevelPlayTime(levelId));
}

LevelTimeTracker::LevelTimeTracker(Preferences& preferences, ITimeProvider& time, AppLifeCycleController& lifeCycle)
    : _preferences(preferences),
      _time(time),
      _lifeCycle(lifeCycle)
{
}

LevelTimeTracker::~LevelTimeTracker()
{
    _lifeCycle.RemoveLifeCycleItem(*this);
}

void LevelTimeTracker::Initialize()
{
    if (!std::exchange(_isInitialized, true))
        _lifeCycle.AddLifeCycleItem(*this);
}

void LevelTimeTracker::Release()
{
    _levelPlayTimes.clear();
    _lifeCycle.RemoveLifeCycleItem(*this);
    _isInitialized = false;
    _isAway = false;
}

void LevelTimeTracker::OnLevelStart(const std::string& levelId)
{
    _levelPlayTimes[levelId] = {Now(), 0};
    SetTimeRaw(levelId, 0);
    _log(Format("[LevelTime] OnLevelStart: id={0}, enterSessionTime={1}", levelId, Now()));
}

void LevelTimeTracker::OnLevelResume(const std::string& levelId)
{
    const auto [entry, isRestored] = _levelPlayTimes.try_emplace(levelId, LevelTimeState{0, StoredTime(levelId)});
    entry->second.LastFocusTime = Now();
    _log(Format(
        "[LevelTime] OnLevelResume {3}: id={0}, sessionTime={1}, playTime={2}", levelId, Now(), entry->second.TotalTime,
        isRestored ? "restore" : "set"));
}

void LevelTimeTracker::OnLevelLeave(const std::string& levelId)
{
    const auto running = _levelPlayTimes.find(levelId);
    if (levelId.empty() || running == _levelPlayTimes.end())
        return;
    LevelTimeState& state = running->second;
    AddFocusTime(levelId, state);
    _log(Format(
        "[LevelTime] OnLevelLeave: id={0}, sessionTime={1} playTime={2}", levelId, state.LastFocusTime,
        state.TotalTime));
    _levelPlayTimes.erase(running);
}

void LevelTimeTracker::OnLevelEnd(const std::string& levelId)
{
    _log("[LevelTime] OnLevelEnd: id=" + levelId);
    ResetTime(levelId);
}

void LevelTimeTracker::ResetTime(const std::string& levelId)
{
    _levelPlayTimes.erase(levelId);
    PrefsDataContainer(_preferences).Delete(PlayTimeKey(levelId));
}

float LevelTimeTracker::GetLevelPlayTime(const std::string& levelId)
{
    const auto running = _levelPlayTimes.find(levelId);
    return levelId.empty() || running == _levelPlayTimes.end() ? StoredTime(levelId) : TotalTime(running->second);
}

void LevelTimeTracker::SetTimeRaw(const std::string& levelId, float seconds)
{
    PrefsDataContainer(_preferences).SetFloat(PlayTimeKey(levelId), seconds);
}

void LevelTimeTracker::OnAppFocus(bool hasFocus)
{
    for (auto& [levelId, state] : _levelPlayTimes)
    {
        if (!hasFocus)
            AddFocusTime(levelId, state);
        state.LastFocusTime = Now();
    }
    _isAway = !hasFocus;
}

float LevelTimeTracker::Now() const
{
    return float(_time.RealtimeSinceStartup());
}

// Time in the background does not count: a window may stay there for hours before it is closed.
float LevelTimeTracker::TotalTime(const LevelTimeState& state) const
{
    return _isAway ? state.TotalTime : state.GetTotalTime(Now());
}

float LevelTimeTracker::StoredTime(const std::string& levelId) const
{
    return PrefsDataContainer(_preferences).GetFloat(PlayTimeKey(levelId));
}

void LevelTimeTracker::AddFocusTime(const std::string& levelId, LevelTimeState& state)
{
    state.TotalTime = TotalTime(state);
    SetTimeRaw(levelId, state.TotalTime);
    _log(Format("[LevelTime] SetPlayTime: key={0}, sessionTime={1}, newPlayTime={2}", levelId, Now(), state.TotalTime));
}
}
