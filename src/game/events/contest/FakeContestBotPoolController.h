#pragma once

#include "base/tasks/Task.h"
#include "game/events/contest/FakeContestMemberData.h"
#include "game/events/machine/EventMachineEvent.h"

class AppAnalytics;
class FakeContestPlayerSettings;
class GlobalEventManager;
class MyDtTime;
class Random;

// Lets the rivals score when their time comes, and catch up with what they missed while the game was away.
class FakeContestBotPoolController : public Object
{
public:
    FakeContestBotPoolController(
        FakeContestPlayerSettings& settings, const FakeContestRemoteConfig& config, const MyDtTime& time,
        Random& random, AppAnalytics& analytics, GlobalEventManager& events);

    // What is due already is done inside this call.
    void StartBots(EventRecord race);
    void StopBots();

private:
    void OnAppPause(bool isPaused);
    void ProcessBots();
    void FollowRace();
    // Reports a bot that acts once more before the end, and waits for it.
    void ProccessBot(int id);
    Task<> ProcessLater(int id, TimeSpan delay, CancelToken token);

    FakeContestPlayerSettings& _settings;
    const FakeContestRemoteConfig& _config;
    const MyDtTime& _time;
    Random& _random;
    AppAnalytics& _analytics;
    // Null while the bots are stopped.
    EventRecord _race;
    // One for each bot that waits.
    CancelSource _timers;
};
