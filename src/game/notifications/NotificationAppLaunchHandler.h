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
struct NotificationConfig;

// Opens what the reminder promised through which the player has come, at the start or from a pause.
class NotificationAppLaunchHandler : public Object
{
public:
    NotificationAppLaunchHandler(
        const NotificationConfigProvider& config, INotificationPlatform& platform, INotificationsManager& manager,
        DialogsManager& dialogs, GlobalEventManager& events, AppAnalytics& analytics,
        const NotificationsLogger& logger);

    // The open dialog, or null.
    BaseDialogController* GetOpenAppByNotificationDialog();

private:
    BaseDialogController* GetNotificationDialog(const std::string& id, const NotificationConfig& config);
    void OnAppPause(bool isPaused);

    const NotificationConfigProvider& _config;
    INotificationPlatform& _platform;
    INotificationsManager& _manager;
    DialogsManager& _dialogs;
    AppAnalytics& _analytics;
    const NotificationsLogger& _logger;
};
