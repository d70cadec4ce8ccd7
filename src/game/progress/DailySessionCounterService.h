#pragma once

#include "base/container/Container.h"
#include "base/events/Event.h"
#include "engine/frame/AppLifeCycleController.h"
#include "engine/frame/Clocks.h"
#include "kit/time/MyDtTime.h"

class PlayerProgressSettings;
class SessionPlayerSettings;
class TournamentPlayerSettings;

// Counts each day's starts and the time played, and raises an event when a new day has begun. It checks when the game
// starts, when the player comes back, and once a minute.
class DailySessionCounterService : public Object, public ITickable, public IDisposable, public ILifeCycleSubscriber
{
public:
    DailySessionCounterService(
        SessionPlayerSettings& settings, PlayerProgressSettings& progress, TournamentPlayerSettings& tournament,
        const MyDtTime& time, const Clocks& clocks, AppLifeCycleController& lifeCycle);
    ~DailySessionCounterService() override;

    // How many days have passed in local time and in UTC. One of them may be 0; they are negative if the clock was set
    // back.
    Event<int, int> OnDateChanged;

    // How often the game was started today. The call may begin a new day and raise OnDateChanged.
    int SessionNumber();
    int PreviousSessionDayDifferenceDays() const { return _localDaysPassed; }
    // In whole seconds, over all sessions.
    int GetTotalPlaingTimeSec() const;
    // Begins a new day if the date has changed.
    void CheckIfDateChanged();

    void Tick() override;
    void Dispose() override { ApplyPlayingTime(); }
    void OnAppFocus(bool hasFocus) override;
    void OnAppPause(bool isPaused) override;
    void OnAppQuit() override {}

private:
    void ApplyPlayingTime();

    SessionPlayerSettings& _settings;
    PlayerProgressSettings& _progress;
    TournamentPlayerSettings& _tournament;
    const MyDtTime& _time;
    const Clocks& _clocks;
    AppLifeCycleController& _lifeCycle;
    float _playingTime = 0;
    float _timeSinceCheck = 0;
    int _localDaysPassed = 0;
};
