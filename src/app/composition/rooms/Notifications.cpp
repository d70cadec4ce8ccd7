#include "app/composition/Room.h"
#include "game/notifications/NotificationAppLaunchHandler.h"
#include "game/notifications/NotificationPermissionRequester.h"
#include "game/notifications/NotificationsManager.h"
#include "game/notifications/NotificationsPlayerSettings.h"

namespace
{
void InstallNotificationsForGame(Container& game)
{
    game.Bind<NotificationsPlayerSettings>();
    game.Bind<NotificationsManager, INotificationsManager>();
    game.Bind<NotificationPermissionRequester, INotificationPermissionRequester>();
    game.Bind<NotificationAppLaunchHandler>();
}
}

Room NotificationsRoom()
{
    return {.ForGame = InstallNotificationsForGame};
}
