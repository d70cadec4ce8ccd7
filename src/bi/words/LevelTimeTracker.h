#pragma once

#include "base/events/Callback.h"
#include "bi/words/ILevelTimeTracker.h"
#include "engine/frame/AppLifeCycleController.h"

#include <map>

class Preferences;

namespace Bi
{
class ITimeProvider;

// The clock of an open level.
struct LevelTimeState
{
    // Since when the level has been in the foreground without a break, and the time played before that.
    float LastFocusTime = 0;
    float TotalTime = 0;

    float GetTotalTime(float sessionTime) const { return TotalTime + (sessionTime - LastFocusTime); }
};

// Runs a clock for every open level and keeps its time in the preferences whenever it stops.
class LevelTimeTracker : public Object, public ILevelTimeTracker, public ILifeCycleSubscriber
{
public:
    LevelTimeTracker(Preferences& preferences, ITimeProvider& time, AppLifeCycleController& lifeCycle);
    ~LevelTimeTracker() override;

    void SetLogFunc(Callback<std::string> logFunc) { _log = std::move(logFunc); }
    void SetTimeRaw(const std::string& levelId, float seconds);

    void Initialize() override;
    void OnLevelStart(const std::string& levelId) override;
    void OnLevelResume(const std::string& levelId) override;
    void OnLevelLeave(const std::string& levelId) override;
    void OnLevelEnd(const std::string& levelId) override;
    float GetLevelPlayTime(const std::string& levelId) override;
    void ResetTime(const std::string& levelId) override;
    void Release() override;

private:
    void OnAppFocus(bool hasFocus) override;
    void OnAppPause(bool isPaused) override { OnAppFocus(!isPaused); }
    void OnAppQuit() override { OnAppFocus(false); }

    float Now() const;
    float TotalTime(const LevelTimeState& state) const;
    float StoredTime(const std::string& levelId) const;
    void AddFocusTime(const std::string& levelId, LevelTimeState& state);

    Preferences& _preferences;
    ITimeProvider& _time;
    AppLifeCycleController& _lifeCycle;
    std::map<std::string, LevelTimeState> _levelPlayTimes;
    Callback<std::string> _log;
    bool _isInitialized = false;
    bool _isAway = false;
};
}
