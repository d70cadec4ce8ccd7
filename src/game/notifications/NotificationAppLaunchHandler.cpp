#include "game/notifications/NotificationAppLaunchHandler.h"

#include "game/analytics/AppAnalytics.h"
#include "game/notifications/gift/OpenAppByNotificationDialogController.h"
#include "game/notifications/NotificationPlatform.h"
#include "game/notifications/NotificationsLogger.h"
#include "game/notifications/NotificationsManager.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/dialogs/DialogsManager.h"

NotificationAppLaunchHandler::NotificationAppLaunchHandler(
    const NotificationConfigProvider& config, INotificationPlatform& platform, INotificationsManager& manager,
    DialogsManager& dialogs, GlobalEventManager& events, AppAnalytics& analytics, const NotificationsLogger& logger)
    : _config(config),
      _platform(platform),
      _manager(manager),
      _dialogs(dialogs),
      _analytics(analytics),
      _logger(logger)
{
    events.OnAppPause.Add(this, &NotificationAppLaunchHandler::OnAppPause);
}

BaseDialogController* NotificationAppLaunchHandler::GetOpenAppByNotificationDialog()
{
    const std::optional<std::string> id = _platform.TryGetOnClickNotificationId();
    const NotificationConfig* config = id ? _config.Config().Notifications.Find(*id) : nullptr;
    if (!config)
        return nullptr;
    BaseDialogController* dialog = GetNotificationDialog(*id, *config);
    _logger.Log("OnClick: notificationId = {0}", *id);
    _analytics.TrackNotificationOpenApp(*id);
    _logger.Log("OpenAppByNotificationId: notificationId = {0}", *id);
    return dialog;
}

BaseDialogController* NotificationAppLaunchHandler::GetNotificationDialog(
    const std::string& id, const NotificationConfig& config)
{
    if (!config.OpenDialogView || !config.Reward || config.Reward->Container.IsEmpty())
        return nullptr;
    const OpenAppDialogViewConfig& view = *config.OpenDialogView;
    auto& dialog = _dialogs.ShowDialog<OpenAppByNotificationDialogController>();
    dialog.Setup(Phrase::Key(view.TitleKey), Phrase::Key(view.MessageKey), view.IconId, id, *config.Reward);
    return &dialog;
}

void NotificationAppLaunchHandler::OnAppPause(bool isPaused)
{
    if (isPaused)
        return;
    GetOpenAppByNotificationDialog();
    _manager.HideAllNotifications();
}
