#include "game/notifications/NotificationsManager.h"

#include "engine/frame/Wait.h"
#include "game/notifications/NotificationPermissionRequester.h"
#include "game/notifications/NotificationSessionTracker.h"
#include "game/notifications/NotificationsHelper.h"
#include "game/notifications/NotificationsLogger.h"
#include "game/notifications/script/NotificationLuaSelector.h"
#include "game/notifications/texts/NotificationViewFormater.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
constexpr int UpdateNotificationDelayMs = 100;
constexpr int UpdateNotificationIntervalMs = 50;
}

NotificationsManager::NotificationsManager(
    const NotificationConfigProvider& config, const INotificationPermissionRequester& permission,
    const NotificationSessionTracker& session, INotificationPlatform& platform, NotificationLuaSelector& selector,
    const NotificationViewFormater& formatter, const NotificationsHelper& helper, NotificationsPlayerSettings& settings,
    const NotificationsLogger& logger, GlobalEventManager& events, LocalizationUtils& texts)
    : _config(config),
      _permission(permission),
      _session(session),
      _platform(platform),
      _selector(selector),
      _formatter(formatter),
      _helper(helper),
      _settings(settings),
      _logger(logger)
{
    events.OnAppPause.Add(
        this,
        [](NotificationsManager& self, bool isPaused)
        {
            if (isPaused)
                self.UpdateScheduleAtOnce();
        });
    events.OnPlayerSettingsRestored.Add(this, &NotificationsManager::UpdateScheduleAtOnce);
    texts.OnLocaleChangedEvent.Add(this, &NotificationsManager::UpdateScheduleAtOnce);
}

void NotificationsManager::Initialize()
{
    HideAllNotifications();
    UpdateScheduleAll();
    _isInitialized = true;
}

bool NotificationsManager::IsInitedAndGranted() const
{
    return _isInitialized && _permission.IsNotificationsAllowed();
}

void NotificationsManager::UpdateScheduleAll()
{
    UpdateSchedule(NotificationsHelper::GetIntervalTypes());
}

void NotificationsManager::UpdateSchedule(const std::vector<NotificationIntervalType>& intervalTypes)
{
    for (const NotificationIntervalType type : intervalTypes)
        if (std::ranges::count(_notificationUpdateQueue, type) == 0)
            _notificationUpdateQueue.push_back(type);
    if (!std::exchange(_isUpdatingNotification, true))
        UpdateNotification();
}

void NotificationsManager::UpdateScheduleAtOnce()
{
    const auto types = NotificationsHelper::GetIntervalTypes();
    _notificationUpdateQueue.assign(types.begin(), types.end());
    Guarded(
        "reminders",
        [this]
        {
            _selector.UpdateDimensions();
            while (!_notificationUpdateQueue.empty())
                UpdateNextSlot();
        });
    _notificationUpdateQueue.clear();
}

Task<> NotificationsManager::UpdateNotification()
{
    co_await Wait::Seconds(UpdateNotificationDelayMs / 1000.);
    bool isSuccessful = Guarded("reminders", [&] { _selector.UpdateDimensions(); });
    while (isSuccessful && !_notificationUpdateQueue.empty())
    {
        co_await Wait::Seconds(UpdateNotificationIntervalMs / 1000.);
        if (!_notificationUpdateQueue.empty())
            isSuccessful = Guarded("reminders", [&] { UpdateNextSlot(); });
    }
    _notificationUpdateQueue.clear();
    _isUpdatingNotification = false;
}

void NotificationsManager::UpdateNextSlot()
{
    const NotificationIntervalType intervalType = _notificationUpdateQueue.front();
    _notificationUpdateQueue.pop_front();
    ResetNotification(intervalType);
    if (const std::optional<NotificationInfo> info = TrySelectNotification(intervalType))
        RegisterNotification(*info);
    _settings.SaveAnalyticsInfo();
}

std::optional<NotificationInfo> NotificationsManager::TrySelectNotification(NotificationIntervalType intervalType)
{
    const std::optional<std::string> id = _selector.TryGetNotificationByType(intervalType);
    const NotificationConfig* config = id ? _config.Config().Notifications.Find(*id) : nullptr;
    if (!config)
        return std::nullopt;
    const std::optional<int> offset = _helper.TryGetIntervalFromStartDay(
        config->Info.ShowTimeType, config->Info.ShowLockTime, _session.IsFirstSession());
    const std::optional<int> interval =
        offset ? _helper.TryGetInterval(intervalType, *offset, _config.Config().FirstShowDelayHours) : std::nullopt;
    if (!interval)
        return std::nullopt;
    _logger.Log("Select: intervalType = {0}, notificationId = {1}, interval = {2}", intervalType, *id, *interval);
    return Describe(*id, *config, intervalType, *interval);
}

NotificationInfo NotificationsManager::Describe(
    const std::string& id, const NotificationConfig& config, NotificationIntervalType intervalType, int interval) const
{
    return {id, config.Info.ConfiguratorId, intervalType, interval, _formatter.GetFormatedView(config.View)};
}

void NotificationsManager::SetNotification(
    const std::string& notificationId, NotificationIntervalType intervalType, int interval)
{
    ResetNotification(intervalType);
    if (const NotificationConfig* config = _config.Config().Notifications.Find(notificationId))
        RegisterNotification(Describe(notificationId, *config, intervalType, interval));
}

void NotificationsManager::RegisterNotification(const NotificationInfo& info)
{
    _platform.RegisterNotification(info);
    _settings.RegisterAnalyticsInfo({
        .NotificationId = info.NotificationId,
        .IntervalType = info.IntervalType,
        .ScheduledTime = FormatValue(_helper.GetNotificationDate(info.Interval).TimeOfDay(), ""),
    });
    _logger.Log(
        "Register: intervalType = {0}, notificationId = {1}, interval = {2}", info.IntervalType, info.NotificationId,
        info.Interval);
}

void NotificationsManager::ResetNotification(NotificationIntervalType intervalType)
{
    _platform.ResetNotification(intervalType);
    _settings.ResetAnalyticsInfo(intervalType);
    _logger.Log("Reset: intervalType = {0}", intervalType);
}

void NotificationsManager::HideAllNotifications()
{
    _platform.HideNotifications();
    _logger.Log("HideAll");
}
