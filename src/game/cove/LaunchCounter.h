#pragma once

#include "base/objects/Object.h"

class AppAnalytics;
class CoinsCounterService;
class EconomySettings;
class FirebaseProvider;
class MyDtTime;
class PlayerSettings;

// Counts the starts of the game, and gives a new player the first coins.
class LaunchCounter : public Object
{
public:
    LaunchCounter(
        PlayerSettings& player, AppAnalytics& analytics, const MyDtTime& time, const FirebaseProvider& firebase,
        const EconomySettings& economy, CoinsCounterService& coins)
        : _player(player),
          _analytics(analytics),
          _time(time),
          _firebase(firebase),
          _economy(economy),
          _coins(coins)
    {
    }

    // Call once per run. True when this is the first start on this device.
    bool CountLaunch();
    void WelcomeNewPlayer();

private:
    PlayerSettings& _player;
    AppAnalytics& _analytics;
    const MyDtTime& _time;
    const FirebaseProvider& _firebase;
    const EconomySettings& _economy;
    CoinsCounterService& _coins;
};
