#include "game/connection/InternetConnectionNotificationService.h"

#include "engine/frame/Clocks.h"
#include "game/connection/NoInternetBlockerDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "services/device/InternetConnectionInfoService.h"

InternetConnectionNotificationService::InternetConnectionNotificationService(
    DialogsManager& dialogs, NoInternetBlockerRemoteConfig& remoteConfig,
    const InternetConnectionInfoService& connection, const PlayerSettings& player, const Clocks& clocks)
    : _dialogs(dialogs),
      _connection(connection),
      _player(player),
      _clocks(clocks)
{
    remoteConfig.SubscribeAndApply(this, &InternetConnectionNotificationService::UpdateConfig);
}

Task<> InternetConnectionNotificationService::TriggerCheckInternet()
{
    if (!_player.NoAds() && Config.IsEnabled && IsStartCooldownPassed() && !_connection.IsConnected())
        co_await _dialogs.UntilGone(_dialogs.ShowDialog<NoInternetBlockerDialogController>());
}

bool InternetConnectionNotificationService::IsStartCooldownPassed() const
{
    return _clocks.RealTime() > Config.StartCheckSec;
}
