#include "app/composition/Room.h"
#include "app/journeys/JourneyReminders.h"
#include "engine/app/ForeignScreens.h"
#include "engine/journeys/JourneyFunctions.h"
#include "game/notifications/AndroidNotification.h"
#include "game/notifications/gift/OpenAppByNotificationDialogController.h"
#include "game/notifications/NotificationAppLaunchHandler.h"
#include "game/notifications/NotificationPermissionRequester.h"
#include "game/notifications/NotificationSessionTracker.h"
#include "game/notifications/NotificationsHelper.h"
#include "game/notifications/NotificationsLogger.h"
#include "game/notifications/NotificationsManager.h"
#include "game/notifications/script/NotificationLuaSelector.h"
#include "game/notifications/texts/NotificationViewFormater.h"
#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"
#include "game/rewards/levels/LevelCompletionRewardController.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
// The program binds IReminderDesktop before the game starts. Without it, there are no reminders. Journeys may bind a
// permission of their own, which answers without showing the form.
void InstallNotificationsForGame(Container& game)
{
    game.Bind<NotificationsRemoteConfig, IJsonConfig>();
    game.Bind<NotificationsPlayerSettings>();
    game.Bind<NotificationsLogger>();
    game.Bind<NotificationsHelper>();
    if (!game.TryGet<IReminderDesktop>())
    {
        game.Bind<DummyNotificationPermissionRequester, INotificationPermissionRequester>();
        return;
    }
    game.Bind<Alarms>();
    if (!game.TryGet<INotificationPermission>())
        game.Bind<NotificationPermissionForm, INotificationPermission>();
    game.Bind<AndroidNotificationPermissionRequester, INotificationPermissionRequester>();
}

void InstallNotificationsForScene(Container& scene, Node&)
{
    scene.Bind<NotificationRemoteConfigScriptProvider>();
    scene.Bind<NotificationLuaSelector>();
    InstallNotificationDimensions(scene);
    scene.Bind<NotificationAppLaunchHandler>().Eager();
    scene.Bind<NotificationConfigProvider>();
    scene.Bind<NotificationSessionTracker>();
    scene.Bind<NotificationViewFormater>();
    scene.Bind<UnguessedWordNotificationTextVariable, INotificationTextVariable>();
    scene.Bind<TotalLevelNotificationTextVariable, INotificationTextVariable>();
    scene.Bind<RewardRemainLevelsNotificationTextVariable, INotificationTextVariable>();
    scene.Bind<NotificationsManager, INotificationsManager>();

    if (scene.TryGet<Alarms>())
        scene.Bind<AndroidNotification, INotificationPlatform>();
    else
        scene.Bind<DummyNotification, INotificationPlatform>();
    scene.Bind<AndroidNotificationConfiguratorFactory>();
    scene.Bind<AndroidNotificationBaseConfigurator, IAndroidNotificationConfigurator>();
    scene.Bind<AndroidNotificationCalendarResetConfigurator, IAndroidNotificationConfigurator>();
    scene.Bind<AndroidNotificationLevelHelpConfigurator, IAndroidNotificationConfigurator>();
}

void AddNotificationJourneyFunctions(JourneyFunctions& functions)
{
    functions.AddWayOut("OpenAppByNotificationDialogController/CollectButton");
}

std::unique_ptr<JourneyWorldPart> MakeJourneyReminders(JourneyWorld&)
{
    return std::make_unique<JourneyReminders>();
}
}

Room NotificationsRoom()
{
    return {
        .InstallForGame = InstallNotificationsForGame,
        .InstallForScene = InstallNotificationsForScene,
        .Dialogs = {DialogOf<OpenAppByNotificationDialogController>()},
        .AddJourneyFunctions = AddNotificationJourneyFunctions,
        .MakeWorldPart = MakeJourneyReminders,
    };
}
