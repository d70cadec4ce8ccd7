#pragma once

#include "game/teams/TeamOperations.h"

class CloudConnection;
class CoinsCounterService;
class FirestoreProvider;
class InventoryController;
class IUserProfileProvider;
class PlayerProgressSettings;
class PlayerSettings;

// The player as teams see them: name, portrait, level and trophies, and the coins that teams pay and charge.
class TeamPlayer : public Object
{
public:
    static constexpr const char* ItemsSource = "team_help";

    TeamPlayer(
        FirestoreProvider& account, CloudConnection& cloud, IUserProfileProvider& profile, PlayerSettings& player,
        PlayerProgressSettings& progress, InventoryController& inventory, CoinsCounterService& counter)
        : _account(account),
          _cloud(cloud),
          _profile(profile),
          _player(player),
          _progress(progress),
          _inventory(inventory),
          _counter(counter)
    {
    }

    // Server time, because the server refuses entries with any other.
    DateTime Now() const;
    int Level() const;
    int Coins() const;
    // Each call creates new keys, normally higher than all earlier ones.
    TeamActor MakeActor(const TeamsConfig& config);

    // Takes no more coins than the player has.
    void ChargeForFounding(int price);
    void CreditHelpReward(const TeamsConfig& config);
    void CreditRequestedItems(const TeamsConfig& config);
    // Updates the coin counters after a change that no screen has animated.
    void UpdateCoinCounters();

private:
    std::string NewChatKey();

    FirestoreProvider& _account;
    CloudConnection& _cloud;
    IUserProfileProvider& _profile;
    PlayerSettings& _player;
    PlayerProgressSettings& _progress;
    InventoryController& _inventory;
    CoinsCounterService& _counter;
    int64_t _lastKeyTicks = 0;
};
