#pragma once

#include "base/tasks/Task.h"
#include "game/connection/NoInternetBlockerRemoteConfig.h"

class Clocks;
class DialogsManager;
class InternetConnectionInfoService;
class PlayerSettings;

// Stops the player at the doors of levels while the device is offline, if the configuration wants it so. Whoever has
// bought the game free of advertisements plays on.
class InternetConnectionNotificationService : public Object
{
public:
    InternetConnectionNotificationService(
        DialogsManager& dialogs, NoInternetBlockerRemoteConfig& remoteConfig,
        const InternetConnectionInfoService& connection, const PlayerSettings& player, const Clocks& clocks);

    // Ends when the player may go on.
    Task<> TriggerCheckInternet();

    // The configuration in use.
    NoInternetBlockerConfig Config;

private:
    void UpdateConfig(const NoInternetBlockerConfig& config) { Config = config; }
    bool IsStartCooldownPassed() const;

    DialogsManager& _dialogs;
    const InternetConnectionInfoService& _connection;
    const PlayerSettings& _player;
    const Clocks& _clocks;
};
