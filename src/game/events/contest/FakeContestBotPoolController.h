#pragma once

#include "base/tasks/Task.h"
#include "game/events/contest/FakeContestMemberData.h"
#include "game/events/machine/EventMachineEvent.h"

class AppAnalytics;
class FakeContestPlayerSettings;
class GlobalEventManager;
class MyDtTime;
class Random;

// Lets each rival score at its planned times, and catch up on what it missed while the game was closed or in the
// background.
class FakeContestBotPoolController : public Object
{
public:
    FakeContestBotPoolController(
        FakeContestPlayerSettings& settings, const FakeContestRemoteConfig& config, const MyDtTime& time,
        Random& random, AppAnalytics& analytics, GlobalEventManager& events);

    // Everything that is already due happens before this returns.
    void StartBots(EventRecord race);
    void StopBots();

private:
    void OnAppPause(bool isPaused);
    void ProcessBots();
    void MoveActionsWithRace();
    // Lets the bot catch up. If it will act again before the end of the race, reports it and schedules that action.
    void ProccessBot(int id);
    Task<> ProcessLater(int id, TimeSpan delay, CancelToken token);

    FakeContestPlayerSettings& _settings;
    const FakeContestRemoteConfig& _config;
    const MyDtTime& _time;
    Random& _random;
    AppAnalytics& _analytics;
    // Null while the bots are stopped.
    EventRecord _race;
    // Cancels the bots' scheduled actions.
    CancelSource _timers;
};
