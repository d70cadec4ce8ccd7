#include "game/notifications/NotificationAppLaunchHandler.h"

#include "game/analytics/AppAnalytics.h"
#include "game/notifications/gift/OpenAppByNotificationDialogController.h"
#include "game/notifications/NotificationPlatform.h"
#include "game/notifications/NotificationsLogger.h"
#include "game/notifications/NotificationsManager.h"
#include "game/notifications/NotificationsPlayerSettings.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/dialogs/DialogsManager.h"

NotificationAppLaunchHandler::NotificationAppLaunchHandler(
    const NotificationConfigProvider& config, INotificationPlatform& platform, INotificationsManager& manager,
    NotificationsPlayerSettings& settings, DialogsManager& dialogs, GlobalEventManager& events, AppAnalytics& analytics,
    const NotificationsLogger& logger)
    : _config(config),
      _platform(platform),
      _manager(manager),
      _settings(settings),
      _dialogs(dialogs),
      _analytics(analytics),
      _logger(logger)
{
    events.OnAppPause.Add(this, &NotificationAppLaunchHandler::OnAppPause);
}

BaseDialogController* NotificationAppLaunchHandler::GetOpenAppByNotificationDialog()
{
    const std::optional<std::string> id =
        _platform.TryGetOnClickNotificationId({&_settings, &NotificationsPlayerSettings::AddUncollectedGift});
    BaseDialogController* dialog = ShowUncollectedGift();
    if (id && _config.Config().Notifications.Contains(*id))
    {
        _logger.Log("OnClick: notificationId = {0}", *id);
        _analytics.TrackNotificationOpenApp(*id);
        _logger.Log("OpenAppByNotificationId: notificationId = {0}", *id);
    }
    return dialog;
}

// Shows one gift at a time; the next one follows at the next visit to the cove.
BaseDialogController* NotificationAppLaunchHandler::ShowUncollectedGift()
{
    if (_dialogs.GetDialog<OpenAppByNotificationDialogController>())
        return nullptr;
    for (const std::string& id : _settings.UncollectedGifts())
    {
        const NotificationConfig* config = _config.Config().Notifications.Find(id);
        if (!config || !config->OpenDialogView || !config->Reward || config->Reward->Container.IsEmpty())
        {
            _settings.RemoveUncollectedGift(id);
            continue;
        }
        const OpenAppDialogViewConfig& view = *config->OpenDialogView;
        auto& dialog = _dialogs.ShowDialog<OpenAppByNotificationDialogController>();
        dialog.Setup(Phrase::Key(view.TitleKey), Phrase::Key(view.MessageKey), view.IconId, id, *config->Reward);
        return &dialog;
    }
    return nullptr;
}

void NotificationAppLaunchHandler::OnAppPause(bool isPaused)
{
    if (isPaused)
        return;
    GetOpenAppByNotificationDialog();
    _manager.HideAllNotifications();
}
