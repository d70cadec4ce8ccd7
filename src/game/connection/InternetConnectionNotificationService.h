#pragma once

#include "base/tasks/Task.h"
#include "game/connection/NoInternetBlockerRemoteConfig.h"

class Clocks;
class DialogsManager;
class InternetConnectionInfoService;
class PlayerSettings;

// Keeps the player from starting levels while the device is offline, if the configuration says so. Players who have
// bought "no ads" can always play.
class InternetConnectionNotificationService : public Object
{
public:
    InternetConnectionNotificationService(
        DialogsManager& dialogs, NoInternetBlockerRemoteConfig& remoteConfig,
        const InternetConnectionInfoService& connection, const PlayerSettings& player, const Clocks& clocks);

    // Completes when the player may go on.
    Task<> TriggerCheckInternet();

    NoInternetBlockerConfig Config;

private:
    void UpdateConfig(const NoInternetBlockerConfig& config) { Config = config; }
    bool IsStartCooldownPassed() const;

    DialogsManager& _dialogs;
    const InternetConnectionInfoService& _connection;
    const PlayerSettings& _player;
    const Clocks& _clocks;
};
