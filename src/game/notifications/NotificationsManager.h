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

// Plans the reminders according to what the player has reached, replacing earlier plans.
class INotificationsManager
{
public:
    virtual ~INotificationsManager() = default;

    virtual bool IsInitedAndGranted() const = 0;
    virtual void UpdateScheduleAll() = 0;
    virtual void UpdateSchedule(const std::vector<NotificationIntervalType>& intervalTypes) = 0;
    // For developers: plans one reminder that is due in interval seconds. The next update of its slot removes it.
    virtual void SetNotification(
        const std::string& notificationId, NotificationIntervalType intervalType, int interval) = 0;
    virtual void HideAllNotifications() = 0;
};

// Fills one slot after another with pauses in between, so that no frame takes noticeably longer. When the player
// leaves, all slots are filled at once.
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
    // Fills all slots without pauses: the game may be about to end, or progress or language have changed.
    void UpdateScheduleAtOnce();
    void UpdateSchedule(const std::vector<NotificationIntervalType>& intervalTypes) override;
    void SetNotification(
        const std::string& notificationId, NotificationIntervalType intervalType, int interval) override;
    void HideAllNotifications() override;

private:
    // Works until the queue is empty. The same facts about the player are used for all slots.
    Task<> UpdateNotification();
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
