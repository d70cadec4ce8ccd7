#pragma once

#include "game/teams/TeamOperations.h"

class CloudConnection;
class CoinsCounterService;
class FirestoreProvider;
class InventoryController;
class IUserProfileProvider;
class PlayerProgressSettings;
class PlayerSettings;

// The player as teams know him: who he is, and what they pay and charge him.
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

    // The server's time: it refuses entries with any other.
    DateTime Now() const;
    int Level() const;
    int Coins() const;
    // With new keys, which are higher than all that he has had.
    TeamActor MakeActor(const TeamsConfig& config);

    // Takes at most the coins that are there.
    void ChargeForFounding(int price);
    void PayForHelp(const TeamsConfig& config);
    void PayForRequest(const TeamsConfig& config);
    // For coins that no screen has counted.
    void ShowCoins();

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
