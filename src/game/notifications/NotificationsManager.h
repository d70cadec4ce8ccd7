#pragma once

#include "base/container/Container.h"
#include "base/tasks/Task.h"
#include "game/notifications/NotificationIntervalType.h"

#include <deque>

class GlobalEventManager;
class INotificationPermissionRequester;
class INotificationPlatform;
class LocalizationUtils;
class NotificationConfigProvider;
class NotificationLuaSelector;
class NotificationSessionTracker;
class NotificationsHelper;
class NotificationsLogger;
class NotificationsPlayerSettings;
class NotificationViewFormater;
struct NotificationConfig;
struct NotificationInfo;

// Plans the reminders anew from what the player has reached.
class INotificationsManager
{
public:
    virtual ~INotificationsManager() = default;

    virtual bool IsInitedAndGranted() const = 0;
    virtual void UpdateScheduleAll() = 0;
    virtual void UpdateSchedule(const std::vector<NotificationIntervalType>& intervalTypes) = 0;
    // By hand, due in so many seconds. The next run over that slot takes it away.
    virtual void SetNotification(
        const std::string& notificationId, NotificationIntervalType intervalType, int interval) = 0;
    virtual void HideAllNotifications() = 0;
};

// Fills one slot after the other, with pauses, so that no frame notices. When the player leaves, all are filled
// at once.
class NotificationsManager : public Object, public INotificationsManager, public IInitializable
{
public:
    NotificationsManager(
        const NotificationConfigProvider& config, const INotificationPermissionRequester& permission,
        const NotificationSessionTracker& session, INotificationPlatform& platform, NotificationLuaSelector& selector,
        const NotificationViewFormater& formatter, const NotificationsHelper& helper,
        NotificationsPlayerSettings& settings, const NotificationsLogger& logger, GlobalEventManager& events,
        LocalizationUtils& texts);

    void Initialize() override;

    bool IsInitedAndGranted() const override;
    void UpdateScheduleAll() override;
    // In one step: the game may end now, or the player reads another language.
    void UpdateScheduleAtOnce();
    void UpdateSchedule(const std::vector<NotificationIntervalType>& intervalTypes) override;
    void SetNotification(
        const std::string& notificationId, NotificationIntervalType intervalType, int interval) override;
    void HideAllNotifications() override;

private:
    // Until the queue is empty; all its slots are chosen from the same facts.
    Task<> UpdateNotification();
    // The first one of the queue.
    void UpdateNextSlot();
    std::optional<NotificationInfo> TrySelectNotification(NotificationIntervalType intervalType);
    NotificationInfo Describe(
        const std::string& id, const NotificationConfig& config, NotificationIntervalType intervalType,
        int interval) const;
    void RegisterNotification(const NotificationInfo& info);
    void ResetNotification(NotificationIntervalType intervalType);

    const NotificationConfigProvider& _config;
    const INotificationPermissionRequester& _permission;
    const NotificationSessionTracker& _session;
    INotificationPlatform& _platform;
    NotificationLuaSelector& _selector;
    const NotificationViewFormater& _formatter;
    const NotificationsHelper& _helper;
    NotificationsPlayerSettings& _settings;
    const NotificationsLogger& _logger;
    std::deque<NotificationIntervalType> _notificationUpdateQueue;
    bool _isInitialized = false;
    bool _isUpdatingNotification = false;
};
