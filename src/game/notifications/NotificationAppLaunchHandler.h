#pragma once

#include "base/objects/Object.h"

#include <string>

class AppAnalytics;
class BaseDialogController;
class DialogsManager;
class GlobalEventManager;
class INotificationPlatform;
class INotificationsManager;
class NotificationConfigProvider;
class NotificationsLogger;
class NotificationsPlayerSettings;

// When the player opens the game or returns to it through a reminder, shows the gift that the reminder promised.
class NotificationAppLaunchHandler : public Object
{
public:
    NotificationAppLaunchHandler(
        const NotificationConfigProvider& config, INotificationPlatform& platform, INotificationsManager& manager,
        NotificationsPlayerSettings& settings, DialogsManager& dialogs, GlobalEventManager& events,
        AppAnalytics& analytics, const NotificationsLogger& logger);

    // Shows the gift of the reminder, or an earlier one that is not collected yet. Returns the opened dialog, or null.
    BaseDialogController* GetOpenAppByNotificationDialog();

private:
    BaseDialogController* ShowUncollectedGift();
    void OnAppPause(bool isPaused);

    const NotificationConfigProvider& _config;
    INotificationPlatform& _platform;
    INotificationsManager& _manager;
    NotificationsPlayerSettings& _settings;
    DialogsManager& _dialogs;
    AppAnalytics& _analytics;
    const NotificationsLogger& _logger;
};
