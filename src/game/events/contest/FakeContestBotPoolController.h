#pragma once

#include "base/tasks/Task.h"
#include "game/events/contest/FakeContestMemberData.h"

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

    // Both are on the event's clock. What is due already is done inside this call.
    void StartBots(DateTime startTime, DateTime expirationTime);
    void StopBots();

private:
    void OnAppPause(bool isPaused);
    void ProcessBots();
    // When it acts next, if it does so before the end.
    std::optional<DateTime> ProccessBot(int id, DateTime end, const OrderedMap<BotType, BotConfig>& configs);
    Task<> ProcessLater(TimeSpan delay, CancelToken token);

    FakeContestPlayerSettings& _settings;
    const FakeContestRemoteConfig& _config;
    const MyDtTime& _time;
    Random& _random;
    AppAnalytics& _analytics;
    DateTime _startTime;
    // In UTC, for the player may fly meanwhile. Empty while the bots are stopped.
    std::optional<DateTime> _expirationTime;
    CancelSource _timer;
};
